/*
 * Makes a mine's run and tells from the clock how much of it is out. All finds are drawn when the
 * run starts, and minedIn merely uncovers them as time passes, so no timer is needed.
 */
import { ITEM, SIZES } from '#/content/tables/goods/ids'
import probability from '#/content/tables/shop/probability'
import type { MineFind, MineRecord } from '#/protocol/mining'
import { GameDefine } from '@/core/const'
import { SETTING } from '@/core/const/settings'
import { collectable } from '@/data/mining'
import { Dice } from '../core/Dice'
import { type Player, slice } from '../core/Player'
import { setting } from '../core/settings'
import { seconds } from '../core/time'

const RUN = setting(SETTING.miningRunSeconds)
const FIND = setting(SETTING.miningFindSeconds)
/** A rich player's run began this long before he was made. */
const HEAD_START = 7 * FIND + 600
export const ORES = [0, 1, 2, 3].map(kind => ITEM.ore + kind)

const odds = probability.rows.find(({ type }) => type === GameDefine.ProbabilityType.Mine)!
/**
 * Names and weights are two lists parted by "|", matched by position, so both need the same length
 * and order.
 */
const CHANCES = odds.name
  .split('|')
  .map((name, i) => ({ name, weight: Number(odds.probability.split('|')[i]) }))
const OTHER_FINDS: Record<string, number> = { chance_coal: SIZES.coal, chance_gold: SIZES.gold }

export const mineOf = slice((player): MineRecord => {
  if (player.kind === 'rich') return newRun(player, seconds() - HEAD_START)
  // With no rewards, minedIn gives 0 here, however long ago the start time 0 lies.
  return { startTime: 0, endTime: 0, rewards: [], awardIndex: -1, minedRewards: [] }
})

/** Each player's mine is rich in one ore, so members have a reason to swap. */
export function newRun({ uid }: Player, startTime: number): MineRecord {
  const dice = new Dice(uid ^ startTime)
  const find = (): MineFind => {
    const { name } = dice.weighted(CHANCES, ({ weight }) => weight)
    // The rich ore weighs 3 against 1 for each of the others, so it makes up half of the ores on
    // average. A uid of 6 gives 6 % 4 = 2, the third ore.
    const itemId = OTHER_FINDS[name] ?? dice.weighted(ORES, ore => (ore === ORES[uid % ORES.length] ? 3 : 1))
    return { itemId, itemCount: 1, state: 0 }
  }
  // Rounded down: a run of 3.5 find times holds three finds, and its last half brings nothing.
  const rewards = Array.from({ length: Math.floor(RUN / FIND) }, find)
  return { startTime, endTime: startTime + RUN, rewards, awardIndex: -1, minedRewards: [] }
}

/** How many of the run's finds are out by now. */
export const minedIn = ({ startTime, rewards }: MineRecord): number =>
  Math.min(rewards.length, Math.floor((seconds() - startTime) / FIND))

export const waitingIn = (mine: MineRecord) => collectable(mine, minedIn(mine))
