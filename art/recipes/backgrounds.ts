/** The large pictures behind the screens: 720 wide and 1560 high, so that tall phones are covered too. */
import { type Picture, rect } from '../draw.ts';
import { cloud, cranes, moon, pavilion, ridge, stars, water } from './scenery.ts';

const page = (body: string): Picture => ({ width: 720, height: 1560, body });

export const login = page(rect(0, 0, 720, 1560, 0, 'fill="url(#dusk)"') + stars(3, 90, 520) + moon(520, 420, 58)
  + ridge({ y: 800, rise: 330, rough: .57, seed: 11, colour: '#7ea2a5', haze: '#e6d3ab', depth: 160 })
  + cloud(170, 640, 1.6, .8) + cranes(250, 470, 1, '#1c3b47')
  + ridge({ y: 880, rise: 300, seed: 23, colour: '#55868d', haze: '#d9cdae', depth: 200, trees: 5 })
  + pavilion(236, 770, .85) + cloud(590, 760, 1.7, .85)
  + ridge({ y: 1000, rise: 250, rough: .53, seed: 5, colour: '#33646b', haze: '#a9b9a6', depth: 220, trees: 10 })
  + pavilion(520, 902, 1.2) + cloud(290, 930, 2.1, .85)
  + ridge({ y: 1170, rise: 200, rough: .5, seed: 41, colour: '#1e4750', haze: '#5f8a88', depth: 260, trees: 16 })
  + cloud(560, 1110, 2.4, .6) + water(1300, 260, 520)
  + ridge({ y: 1480, rise: 130, rough: .5, seed: 77, colour: '#10303a', haze: '#0d252e', trees: 9 }));
