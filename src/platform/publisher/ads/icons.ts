import { host } from '@/engine'
import { SystemType, UserInfo } from '../base/state'

type Numeric = number | string

export enum AnimType {
  STATIC = 1,
  SHAKE = 2,
  FRAME = 3,
}

export interface WebPage {
  config_id: Numeric
  webpage_weight?: Numeric
  webpage_url?: string
  webpage_id?: Numeric
}

/** The icon of another mini program that the publisher promotes. */
export interface Icon {
  icon_id: Numeric
  icon_weight?: Numeric
  icon_type?: Numeric
  icon_url?: string[]
  /** Milliseconds a frame. */
  time_interval?: Numeric
  /** Seconds until another icon is drawn. */
  icon_interval?: Numeric
  /** 1 opens `toappid`, 2 `second_toappid`. */
  icon_skip_type?: Numeric
  toappid?: string
  second_toappid?: string
  togame?: string
  path?: string
  webpages?: WebPage[]
  /** Users who see it on any device. */
  push_uids?: Numeric[]
  /** 0 any device, 1 all but iPhones, 2 iPhones. */
  phone_type?: Numeric
}

const USUAL_INTERVAL = 10

/** The whole part, and 0 for what is missing or below that. */
const whole = (value?: Numeric) => Math.max(0, Number.parseInt(String(value), 10) || 0)

/** The icons that are meant for this player or fit his device. */
export function iconsForPlayer(icons: unknown): Icon[] {
  const { systemType } = UserInfo
  const userId = Number(UserInfo.userId)
  const deviceClass = systemType === SystemType.Unknown ? 0 : systemType === SystemType.Other ? 1 : 2
  const isMeant = ({ push_uids }: Icon) => userId !== 0 && push_uids?.some(uid => Number(uid) === userId)
  const fits = ({ phone_type }: Icon) => phone_type != null && [0, deviceClass].includes(Number(phone_type))
  return (Array.isArray(icons) ? (icons as Icon[]) : [])
    .map(icon => (whole(icon.icon_weight) > 0 ? icon : { ...icon, icon_weight: 0 }))
    .filter(icon => isMeant(icon) || fits(icon))
}

/** Draws by weight. One lot among all is a blank, which gives nothing. Of entries with the drawn id the last counts. */
export function drawByWeight<T>(
  entries: T[],
  read: (entry: T) => [id: Numeric, weight?: Numeric],
): T | undefined {
  const lots = entries.map(read).map(([id, weight]) => ({ id, weight: whole(weight) }))
  lots.sort((a, b) => a.weight - b.weight)
  const total = lots.reduce((sum, { weight }) => sum + weight, 0)
  let rest = Math.floor(10_000 * host().random()) % (total + 1)
  if (rest === 0) return undefined
  for (const { id, weight } of lots) {
    rest -= weight
    if (rest <= 0) return entries.findLast(entry => String(read(entry)[0]) === String(id))
  }
  return undefined
}

/** In seconds. The first icon that names an interval decides. */
export const intervalOf = (icons: Icon[]): number =>
  whole(icons.find(icon => icon.icon_interval)?.icon_interval) || USUAL_INTERVAL
