export { Bird, Glow, Lantern, Mist } from './living.ts';
