import { EventId, GameDefine } from '@/core/const'
import { EVENT } from '@/framework/events'
import { numberOr } from '../store'

declare module '@/framework/events' {
  /** A rise or fall carries the new amount. */
  interface EventValues extends Record<(typeof COUNTERS)[number][2 | 3], [amount: number]> {}
}

const { ResourceType } = GameDefine

/** Key of the server, counter, and the events of its rise and fall, in the order in which they are told. */
const COUNTERS = [
  ['gold', 'Gold', EventId.GOLD_ADD, EventId.GOLD_SUM],
  ['oil', 'Oil', EventId.OIL_ADD, EventId.OIL_SUM],
  ['wood', 'Wood', EventId.WOOD_ADD, EventId.WOOD_SUM],
  ['oila', 'Oila', EventId.OILA_ADD, EventId.OILA_SUM],
  ['metal', 'Metal', EventId.METAL_ADD, EventId.METAL_SUM],
  ['soil', 'Soil', EventId.SOIL_ADD, EventId.SOIL_SUM],
  ['coal', 'Coal', EventId.COAL_ADD, EventId.COAL_SUM],
  ['coin', 'Coin', EventId.COIN_ADD, EventId.COIN_SUM],
  ['honor', 'Honor', EventId.HONOR_ADD, EventId.HONOR_SUM],
] as const

const BY_TYPE = {
  [ResourceType.Coin]: 'Coin',
  [ResourceType.Wood]: 'Wood',
  [ResourceType.Oil]: 'Oil',
  [ResourceType.Gold]: 'Gold',
  [ResourceType.Oila]: 'Oila',
  [ResourceType.Metal]: 'Metal',
  [ResourceType.Soil]: 'Soil',
  [ResourceType.Coal]: 'Coal',
  [ResourceType.Military]: 'Military',
  [ResourceType.Honor]: 'Honor',
} as const

/** What the player owns of each resource. */
export class ResourceData {
  Gold = 0
  Oil = 0
  Wood = 0
  Oila = 0
  Metal = 0
  Soil = 0
  Coal = 0
  Coin = 0
  Honor = 0
  Military = 0

  /** Rise and fall events carry the new amount and are emitted while the old amount is still stored. */
  UpdateData(data: Record<string, number | undefined>): void {
    for (const [key, counter, rise, fall] of COUNTERS) {
      const amount = numberOr(this[counter], data[key], key)
      if (amount > this[counter]) EVENT.emit(rise, amount)
      else if (amount < this[counter]) EVENT.emit(fall, amount)
      this[counter] = amount
    }
    EVENT.emit(EventId.HONOR_UPDATE)
    this.Military = numberOr(this.Military, data.jungong, 'jungong')
    EVENT.emit(EventId.RES_CHANGE)
  }

  /** 0 for what isn't counted here. */
  getResource(type: number): number {
    return type in BY_TYPE ? this[BY_TYPE[type as keyof typeof BY_TYPE]] : 0
  }
}
