/*
 * Runs three boxes that a player opens in order each day, with keys or with gold. earnKeys adds
 * keys up to a daily limit and pushes every box's state; the answer takes the payment, counts the
 * box as opened and gives its prize. boxState derives what the client sees from the keys held and
 * the boxes opened, so no state is stored per box.
 */
import type { Gift } from '#/content/tables/goods/gift'
import { ITEM } from '#/content/tables/goods/ids'
import { GameDefine } from '@/core/const'
import { SETTING } from '@/core/const/settings'
import type { Activity } from '../../activities/Activity'
import { rewardOfPrize, rowOfPrize } from '../../activities/prizes'
import { runningActivity } from '../../activities/rounds'
import { pushActivity } from '../../activities/running'
import { dailySlice } from '../../core/dailySlice'
import type { Answers } from '../../core/Feature'
import { type Player, slice } from '../../core/Player'
import { must, Refusal } from '../../core/refusals'
import { setting, settingList } from '../../core/settings'
import { pay } from '../../player/purse'
import { give } from '../../player/rewards'
import { sharers } from './common'

const { UNFINISHED, FINISHED, REWARDED } = GameDefine.ActivityTargetState

const BOXES: { keys: number; prize: Gift }[] = [
  { keys: 0, prize: { gold: 5, energy: 5 } },
  { keys: 2, prize: { gold: 10, energy: 10, items: [[ITEM.treasureBox, 1]] } },
  { keys: 3, prize: { gold: 20, energy: 20, items: [[ITEM.royalBox, 1]] } },
]
const PRICES = settingList(SETTING.keyBoxPrices)
const KEYS_A_DAY = setting(SETTING.keysADay)

/** Keys last; the boxes close again each day. */
const keysOf = slice(({ kind }) => ({ held: kind === 'rich' ? 3 : 0 }))
/**
 * As boxes open strictly in order, opened is also the index of the next one.
 */
const todayOf = dailySlice(() => ({ opened: 0, earned: 0 }))

/**
 * With 2 keys held and one box opened, the first box is REWARDED, the second FINISHED and the
 * third UNFINISHED. An opened box stays REWARDED however few keys are left.
 */
function boxState(player: Player, index: number) {
  const num = keysOf(player).held
  const waits = num >= BOXES[index]!.keys ? FINISHED : UNFINISHED
  return { num, state: index < todayOf(player).opened ? REWARDED : waits }
}

export const KEY_BOXES: Activity = {
  id: 22,
  showUiType: 'ActivityShareBox',
  priority: 19,
  look: 'shareBox',
  name: '104548',
  desc: '118757',
  isFor: sharers,
  ownTargets: player =>
    BOXES.map(({ keys, prize }, i) => ({
      id: i + 1,
      target: keys,
      rewardXml: rowOfPrize(prize),
      ...boxState(player, i),
    })),
}

/** Keys beyond the day's limit are lost. */
export function earnKeys(player: Player, keys: number): void {
  if (!sharers(player)) return
  const today = todayOf(player)
  // With a limit of 5 and 4 already earned, 3 more keys add just 1.
  const earned = Math.min(keys, KEYS_A_DAY - today.earned)
  today.earned += earned
  keysOf(player).held += earned
  for (const i of BOXES.keys())
    player.push('PUSH_ACTIVITY_STATE', { aid: KEY_BOXES.id, tid: i + 1, ...boxState(player, i) })
}

export const keyBoxAnswers = {
  GET_SHAREBOX_ACTIVITY_REWARD({ player, params: { aid, tid, type } }) {
    runningActivity(player, aid, 'ActivityShareBox')
    const [index, today, keys] = [tid - 1, todayOf(player), keysOf(player)]
    const box = BOXES[index]
    must(box)
    if (index !== today.opened)
      throw new Refusal(index < today.opened ? 'activity_taken' : 'activity_not_reached')
    // Paying gold leaves the keys untouched. Otherwise each box takes its own keys, so opening all
    // three costs 0 + 2 + 3 = 5.
    if (type) pay(player, { gold: PRICES[index]! })
    else if (keys.held < box.keys) throw new Refusal('100447')
    else keys.held -= box.keys
    // Counting comes before boxState is read below, or the reply would still show the box as
    // unopened.
    today.opened++
    pushActivity(player, KEY_BOXES)
    return { aid, tid, ...boxState(player, index), reward: give(player, rewardOfPrize(box.prize)) }
  },
} satisfies Answers
