import type { OfferRow } from '#/protocol/offers'
import type { RewardRow } from '#/protocol/rewards'
import { GameDefine } from '@/core/const'
import { Obj } from '@/framework/tool'

const { GiftType } = GameDefine

/** The fields that the server sends, each with its default; the default also tells the field's kind. */
const DEFAULTS = {
  type: GiftType.NONE as GameDefine.GiftType,
  /** The price tier as the platforms know it. */
  product_id: 0,
  product_id_2: 0,
  /** What a time card gives each day. */
  default_gold: 0,
  /** Given at once, on top of the reward row's gold. */
  gold: 0,
  free_gold: 0,
  reward: 0,
  condition: '',
  time_type: 0,
  para1: '',
  para2: '',
  order: 0,
  previous: -1,
  buy_times: 0,
  name: '',
  desc: '',
  desc2: '',
  is_open: 0,
  icon_big: '',
  icon_small: '',
  alliance_gift: -1,
  /** Above 0 the offer may be paid with `crystal` crystals. */
  use_crystal: 0,
  crystal: 0,
  /** Tenths of the full price that are still to pay: the server's 85 is 8.5. */
  off: 0,
  channel: '',
  /** The price row of the crossed-out price; `foreign_price_id` is that of the real one. */
  price: 0,
  page_order: 0,
  init_price: 0,
  foreign_price_id: '',
  qnPayId: '',
}

/** One offer for money. */
export type ExchangeConfig = typeof DEFAULTS & {
  id: number
  remoteImage: string
  /** The sale window in server seconds; an end of 0 is none. */
  serverStartTime: number
  serverEndTime: number
  /** Above 0 while the offer brings a multiple of its gold. */
  multiple?: number
}

/** A row of "reward" as the server sends it. */
export type ExchangeReward = RewardRow & Record<(typeof AMOUNTS)[number], number>

const AMOUNTS = ['coin', 'wood', 'oil', 'gold', 'energy', 'exp'] as const

export function readOffer(entry: OfferRow): ExchangeConfig {
  const read = (name: string, usual: number | string) => {
    const value = Reflect.get(entry, name)
    if (Obj.isEmpty(value)) return usual
    if (typeof usual === 'string') return String(value)
    return typeof value === 'number' ? value : Number.parseInt(value, 10)
  }
  const fields = Object.fromEntries(
    Object.entries(DEFAULTS).map(([name, usual]) => [name, read(name, usual)]),
  ) as typeof DEFAULTS
  const image = fields.icon_big || (fields.type === GiftType.PREFERENTIAL_GIFT ? 'exchange_default' : '')
  return {
    ...fields,
    id: Number(read('id', 0)),
    off: fields.off / 10,
    remoteImage: image && `exchange/${image}`,
    serverStartTime: 0,
    serverEndTime: 0,
  }
}

export function readReward(entry: RewardRow): ExchangeReward {
  const amounts = AMOUNTS.map(name => [name, Number.parseFloat(String(entry[name])) || 0])
  return { ...entry, ...Object.fromEntries(amounts) }
}
