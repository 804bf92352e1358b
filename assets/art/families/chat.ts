// chat/NAME: speech bubbles, the pill of a system line, and the strip of the main screen.
import { edge, rect, shape } from '../core/svg'
import { down, INK } from '../ui/enamel'
import { fixed, ink, sheet, wide } from '../ui/part'
import { type Family, groupsOf, type Recipe } from './family'

/** Low enough for one line of text, so the tail is a picture of its own. */
const bubble = (light: string, dark: string) =>
  sheet(
    18,
    ink(3),
    (w, h) => rect(-2.5, -2.5, w + 5, h + 5, 18.5, INK) + rect(0, 0, w, h, 16, down(light, dark)),
  )

/** Points to the left. Its right 4 px cover the bubble's ink line. */
const tail = (fill: string) =>
  fixed(18, 18, ink(3), () => shape('M13 0L0 7l13 11z', INK, edge(INK, 5)) + shape('M18 -2L0 7l18 14z', fill))

const pictures = (): Record<string, Recipe> => ({
  'chat/bubble': bubble('#fffdf6', '#ffeccb'),
  'chat/bubble_own': bubble('#e6ffb4', '#b4ea74'),
  'chat/tail': tail('#fff8ea'),
  'chat/tail_own': tail('#dafaa4'),
  'chat/notice': sheet(12, ink(0), (w, h) => rect(0, 0, w, h, 12, '#e3c79c')),
  'chat/strip': wide(32, 18, ink(0), w => rect(0, 0, w, 32, 16, '#241a4a', 'opacity=".72"')),
})

const group = groupsOf('chat/', { 'home-kit': ['strip'] })

export const chat: Family = { name: 'chat', group, pictures }
