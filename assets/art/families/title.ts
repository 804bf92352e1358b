// title/NAME: the loading screen's own pieces. They show first, so they have a small texture of their own.
import { linear, place, rect } from '../core/svg'
import { icon } from '../icons/icons'
import { cloud } from '../nature/clouds'
import { BRASS, ENAMEL, frame, INK, keyBody, rivet, vertical } from '../ui/enamel'
import { logo } from '../ui/logo'
import { ink, sheet } from '../ui/part'
import { centred, type Family, fromCorner } from './family'

const SILL = 216
/** Just more than its two ends: the middle is stretched to the screen's width. */
const SHORT = 112
/** The foot of the screen: enamel behind a brass sill. */
const sill = () =>
  rect(
    0,
    0,
    SHORT,
    24,
    0,
    linear([
      [0, '#16235e', 0],
      [1, '#16235e', 0.35],
    ]),
  ) +
  rect(0, 19, SHORT, 40, 0, INK) +
  rect(0, 22, SHORT, 40, 0, BRASS) +
  rect(0, 33, SHORT, 40, 0, '#8a4a20') +
  rect(0, 36, SHORT, SILL, 0, vertical(['#3a80e6', '#2456b4', '#1d3f96'], 0.4)) +
  rect(0, 40, SHORT, 10, 0, '#fff', 'opacity=".18"') +
  [24, SHORT - 24].map(x => rivet(x, 72, 7)).join('')

const LENGTH = 520
/** The groove that the tank drives along. */
const groove = () =>
  frame(6, 6, LENGTH + 16, 46, { r: 23, colour: 'navy' }) +
  rect(14, 14, LENGTH, 30, 15, INK) +
  rect(16, 16, LENGTH - 4, 26, 13, '#141d52')

const filling = () =>
  rect(0, 0, 40, 26, 13, vertical(ENAMEL.green, 0.45)) + rect(8, 2, 24, 8, 4, '#fff', 'opacity=".45"')

export const title: Family = {
  name: 'title',
  group: 'title',
  pictures: () => ({
    'title/sill': fromCorner(SHORT, SILL, sill, [48, 100, 48, 40]),
    'title/groove': fromCorner(LENGTH + 28, 58, groove),
    'title/filling': fromCorner(40, 26, filling, [14, 12, 14, 12]),
    'title/tank': centred(96, 96, () => icon('tank', 0, 0, 90, { rot: -Math.PI / 4 })),
    // For the one question that comes before anything has loaded.
    'title/panel': sheet(40, ink(3), (w, h) => frame(0, 0, w, h, { r: 34, rim: 9 })),
    'title/button': sheet(24, [3, 3, 3, 9], (w, h) => keyBody(0, 0, w, h, 'green')),
    /** Of these are the curtains between two scenes. */
    'title/cloud': { ...centred(540, 360, () => place(-10, 0, cloud(3).body, { k: 2.1 })), scale: 1 },
    'title/name': { ...centred(460, 260, () => logo(112, 92)), scale: 1.5 },
    'title/key': centred(260, 150, () => icon('bow', 0, 0, 250)),
  }),
}
