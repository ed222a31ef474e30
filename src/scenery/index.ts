export { Afloat, Bird, Breath, Firefly, Glow, Lantern, Mist, Petal } from './living.ts';
