/** What developers see over the game where its log speaks: it comes only then. */
export { GPUMemoryStat } from './GPUMemoryStat.ts';
export { MemoryStatManager } from './MemoryStatManager.ts';
export { Vconsole } from './Vconsole.ts';
