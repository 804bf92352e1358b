// The beasts of the world map, each told by its hat.
import { at, ball, coords, cylinder, lathe, MAT, type Placement, rod, smooth, toy } from '../core'
import { PAINT } from '../core/parts'
import { bicorne, crownOf, goggles, hardHat, ring } from '../people/wardrobe'
import { beast, ground, tent } from './camp'

/**
 * Builds the beasts of the world map from a table, and a refugee camp from the same tents and
 * ground. monster looks up a name in MONSTERS, then adds the ground, the beast and its hat in one
 * toy. Hats are functions that model at head size and run when a monster is built, so one hat can
 * serve beasts of different sizes.
 */
const METAL = { mat: MAT.metal }
interface Look {
  fur: string
  size: number
  horns?: number
  eyes?: number
  /** Drawn as on a head, whose height is 1. */
  hat: () => void
}
const crown = () => {
  ring(0.34, coords('.44 0, .47 .03, .47 .14, .44 .17'), PAINT.gold, METAL)
  for (let i = 0; i < 7; i++) {
    const a = (i / 7) * 2 * Math.PI + 0.4
    const [x, y] = [Math.cos(a) * 0.42, Math.sin(a) * 0.42]
    // Seven prongs lean out from radius 0.42 to 0.47, and the balls sit just beyond their tips.
    rod([x, y, 0.46], [x * 1.12, y * 1.12, 0.72], 0.08, PAINT.gold, { r2: 0.02, b: 0.5, ...METAL })
    ball(x * 1.14, y * 1.14, 0.75, 0.055, PAINT.red)
  }
}
const iceCream = () => {
  lathe([0, 0, 0.36], smooth(coords('.34 0, .38 .1, .3 .26, .2 .36')), '#ffd0dc')
  // The scoops overlap: the first reaches up to 1.05, the second starts at 0.87 and ends at 1.21,
  // and the cherry starts at 1.15.
  ball(0, 0, 0.78, 0.27, '#fff0d2')
  ball(0.06, 0.06, 1.04, 0.17, '#ff8fb0')
  ball(0.06, 0.06, 1.22, 0.07, PAINT.red)
  rod([0.2, -0.2, 0.8], [0.38, -0.38, 1.2], 0.035, '#d99a58')
}
export const MONSTERS: Record<string, Look> = {
  raider: { fur: '#6cc04a', size: 0.26, hat: () => hardHat('#c9974a', '#e6c088') },
  pirate: { fur: '#3fa9c9', size: 0.26, horns: 0.3, eyes: 1, hat: () => bicorne('#3b3560') },
  aviator: {
    fur: '#f0862a',
    size: 0.26,
    horns: 0.2,
    hat: () => {
      crownOf(0.2, coords('.48 0, .51 .05, .5 .2, .36 .36, .16 .42, .02 .43'), '#a8622f')
      goggles(0.4, 0.48)
    },
  },
  rally_boss: { fur: '#e2415a', size: 0.36, horns: 1.1, hat: crown },
  event_boss: { fur: '#8b5cf0', size: 0.36, horns: 1, eyes: 1, hat: crown },
  alliance_boss: { fur: '#4a3f86', size: 0.42, horns: 1.2, hat: crown },
  ice_cream_bandit: { fur: '#fff0d2', size: 0.3, horns: 0.2, hat: iceCream },
}
export const monster = (name: string, placement?: Placement) =>
  toy(() => {
    // What is left after fur, size and hat is horns and eyes; where a look omits them, beast falls
    // back to 0.6 and 2.
    const { fur, size, hat, ...face } = MONSTERS[name]
    ground(size * 1.5, fur)
    beast(0, 0, size, fur, face)
    // Height and scale of the hat both follow the beast's size: 0.26 gives a height of 0.39 and a
    // scale of 0.42.
    at(0, 0, 0.04 + size * 1.34, 0, size * 1.62, hat)
  }, placement)

/** Tents of people who need help. */
export const refugees = (placement?: Placement) =>
  toy(() => {
    ground(0.5, '#fff0d2')
    tent(-0.2, -0.1, 0.2, 0.38, PAINT.cream)
    tent(0.1, -0.24, 0.18, 0.34, '#8fc4f0')
    cylinder(0.16, 0.2, 0.03, 0.1, 0.05, '#8d7480', { b: 0.02 })
    ball(0.16, 0.2, 0.12, 0.07, PAINT.orange)
  }, placement)
