export { Afloat, Bird, Breath, Firefly, Glow, Lantern, Mist, Pennant, Petal, Wisp } from './living.ts';
