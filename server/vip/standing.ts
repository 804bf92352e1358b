import vip from '#/content/tables/shop/vip'
import { type Player, type PlayerKind, slice } from '../core/Player'

const READY_MADE_POINTS: Record<PlayerKind, number> = { new: 0, finished: 30, rich: 4200 }

/** A player's VIP points, and the offers of the levels' gifts that he has bought. */
export const vipOf = slice(({ kind }) => ({ points: READY_MADE_POINTS[kind], gifts: [] as number[] }))

export const vipLevelOf = (player: Player): number =>
  vip.rows.filter(({ vip_point }) => vip_point <= vipOf(player).points).length
