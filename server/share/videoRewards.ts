import type { VideoReward } from '#/protocol/share'
import { GameDefine } from '@/core/const'
import type { Player } from '../core/Player'
import { collectorOf, wind } from '../home/harvest'
import { must } from '../home/things'
import { give } from '../player/rewards'

const { ACCharge, Gold, NewGetDiamond } = GameDefine.VideoRewardType

/** `gold` is what today's next video is worth. */
type Rewarder = (player: Player, gold: number) => VideoReward

const giveGold: Rewarder = (player, gold) => ({ resource: give(player, { resource: { gold } }).resource })

/** What a watched video brings, by its `VideoRewardType`. Any other type is refused. */
export const VIDEO_REWARDS: Record<number, Rewarder | undefined> = {
  [Gold]: giveGold,
  [NewGetDiamond]: giveGold,
  [ACCharge](player) {
    const collector = collectorOf(player)
    must(collector)
    wind(player, collector)
    return {}
  },
}
