import { EventId } from '@/core/const'
import { DATA } from '@/data'
import { EVENT } from '@/framework/events'
import { tip } from '@/ui'
import type { Answer, Asker } from '@/ui/controls'
import type { Sale } from './sales'

/** The end time of a look that the player owns for good. */
export const PERMANENT = -1

/** A row of any of the four tables. */
export interface Look {
  id: number
  name: string
  is_show: number
  equip_buff?: string
  own_buff?: string
}

/** What sets one kind of looks apart: its table, its fields in the store, its requests and its ways of sale. */
export interface WardrobeKind<Row extends Look> {
  table(): Readonly<Record<string, Row>> | undefined
  /** The store's id of the look in use. */
  using: 'UsingCastleFace' | 'UsingCastleNameplate' | 'UsingArmyLineFace' | 'UsingHeadFrame'
  /** The store's end times. */
  owned: 'MyCastleFace' | 'MyCastleNameplate' | 'MyArmyLineFace' | 'MyHeadFrames'
  /** Asks for the owned looks; a success brings the function that stores them. */
  ask(answered: (store: () => void) => void): void
  use(asker: Asker, id: number): Answer<{ ret: number }>
  saleOf(row: Row): Sale
}

/** One kind of the player's looks, as the store has them. */
export class Wardrobe<Row extends Look = Look> {
  constructor(readonly kind: WardrobeKind<Row>) {}

  get listed(): Row[] {
    return Object.values(this.kind.table() ?? {}).filter(row => row.is_show === 1)
  }

  get inUse(): number {
    return DATA.UserData[this.kind.using]
  }

  /** Undefined for a look that the player has never had. */
  endOf(id: number): number | undefined {
    return DATA.UserData[this.kind.owned].get(id)
  }

  /** Owned and not in use. */
  canUse(id: number): boolean {
    const end = this.endOf(id) ?? 0
    return id !== this.inUse && (end === PERMANENT || end > DATA.ServerTime)
  }

  /** Asks the server what the player owns, and stores it. */
  refresh(stored: () => void): void {
    const state = () => JSON.stringify([this.inUse, ...DATA.UserData[this.kind.owned]])
    const before = state()
    this.kind.ask(store => {
      // A push that came meanwhile is at least as new as this answer.
      if (state() === before) store()
      stored()
    })
  }

  use(asker: Asker, id: number, worn: () => void): void {
    this.kind
      .use(asker, id)
      .always(({ data }) => {
        if (data?.ret !== 0) return
        DATA.UserData[this.kind.using] = id
        // The player's own card shows his frame.
        EVENT.emit(EventId.PlayerInfo_Update)
        tip('100154')
      })
      .draw(({ data }) => data?.ret === 0 && worn())
  }
}
