import { ITEM } from '../goods/ids'

/** The offers that are time cards. The retired one is still honoured, but no view sells it. */
export const CARD = { weekly: 2001, retired: 5000, monthly: 5001, advanced: 15001 }

interface CardTerms {
  /** A text id. */
  name: string
  days: number
  /** The item that comes with each day's gold. */
  box?: number
  /** Both last while the card runs: a row of "effect_buff" with its value, and a row of "skin". */
  buff?: { id: number; val: number }
  castle?: number
}

const ONE_MORE_MARCH = { id: 102001, val: 1 }
const FASTER_MARCHES = { id: 103001, val: 1000 }

export const CARD_TERMS: Record<number, CardTerms | undefined> = {
  [CARD.weekly]: { name: '112058', days: 7 },
  [CARD.retired]: { name: '107204', days: 30, box: ITEM.treasureBox, buff: ONE_MORE_MARCH },
  [CARD.monthly]: { name: '112181', days: 30, box: ITEM.treasureBox, buff: ONE_MORE_MARCH, castle: 1710500 },
  [CARD.advanced]: { name: 'monthCard_013', days: 30, box: ITEM.royalBox, buff: FASTER_MARCHES },
}

/** A monthly card's `desc`: its special line or "-1", its daily box, and its further lines. */
export const describeCard = (id: number, special: string, ...lines: string[]): string =>
  [special, CARD_TERMS[id]?.box, ...lines].join('|')
