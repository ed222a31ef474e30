export { Afloat, Bird, Glow, Lantern, Mist } from './living.ts';
