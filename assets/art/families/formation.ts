// battle/NAME: what lies on the battlefield under the units.
import { disc, edge, oval, stroke } from '../core/svg'
import { INK } from '../ui/enamel'
import { centred, type Family } from './family'

/**
 * Draws four flat pictures for the ground of a battle: a bank of dust, a marked slot, a pond and a
 * ring. Each recipe has its own box around the origin and gets its drawing as a function. The dust
 * alone is computed: its width and number of puffs are shared by the drawing and its box.
 */
const BANK = { width: 600, puffs: 15 }

/** A bank of dust between the two halves, which hides where their grounds meet. Its ends join. */
function front(): string {
  // The 15 puffs stand 40 apart from x = -300. Two more on each side repeat those of the other
  // end: n = 17 has i = 0 like n = 2, exactly 600 to its right.
  const puffs = Array.from({ length: BANK.puffs + 4 }, (_, n) => {
    const i = (n + BANK.puffs - 2) % BANK.puffs
    const x = ((n - 2) * BANK.width) / BANK.puffs - BANK.width / 2
    return { x, y: 14 * ((i * 0.618) % 1) - 7, r: 23 + 9 * ((i * 0.382) % 1) }
  })
  const layer = (fill: string, down: number, less: number) =>
    puffs.map(({ x, y, r }) => disc(x, y + down, r - less, fill)).join('')
  return `<g opacity=".18">${layer('#16235e', 9, 0)}</g>${layer('#f1d7aa', 0, 0)}${layer('#fff6e0', -4, 3)}`
}

export const formation: Family = {
  name: 'formation',
  pictures: () => ({
    'battle/front': centred(BANK.width, 100, front),
    'battle/slot': centred(
      140,
      104,
      () =>
        oval(0, 0, 62, 44, INK, 'opacity=".2"') +
        oval(0, 0, 62, 44, 'none', `${edge('#fff6e0', 5)} stroke-dasharray="15 13"`) +
        stroke('M-16 0h32M0 -12v24', '#fff6e0', 7, 'opacity=".8"'),
    ),
    'battle/pond': centred(
      170,
      124,
      () => oval(0, 0, 80, 57, '#ffe3a4') + oval(0, 0, 72, 50, '#9df5e8') + oval(0, 2, 66, 44, '#35b9dc'),
    ),
    'battle/wake': centred(130, 96, () => oval(0, 0, 56, 38, 'none', `${edge('#fff', 4)} opacity=".55"`)),
  }),
}
