/*
 * Turns everything the server's state shows as ready into requests for rewards. The order in
 * claimAll matters: quests and gifts can fill the bag before the boxes are opened, and gold from
 * all of these can pay for the collector at the end. The state is read again between the steps, as
 * each answer may change it.
 */
import grow_road_reward from '#/content/tables/activities/grow_road_reward'
import { ITEM } from '#/content/tables/goods/ids'
import item from '#/content/tables/goods/item'
import { KIND } from '#/content/tables/goods/newItem'
import online_reward from '#/content/tables/quests/online_reward'
import * as GameDefine from '@/core/const/GameDefine'
import { COLLECTOR, ownsWorking } from './island'
import type { Regular } from './Regular'

const { CAN_REWARD, FINISHED } = GameDefine.QuestState
/** Boxes and packs that he opens at once. */
const OPENED: readonly number[] = [
  KIND.box,
  KIND.treasureBox,
  KIND.lotteryBox,
  KIND.coins,
  KIND.gold,
  KIND.resource,
  KIND.soil,
]
/** Looks: the first of each he wears, all others bring gold. */
const WORN: readonly number[] = [KIND.castleSkin, KIND.marchSkin, KIND.nameplate, KIND.headFrame]
/**
 * In gold, for the step up from level 1, 2 and so on.
 */
const COLLECTOR_PRICES = [20, 40, 60, 80, 120]
const DAILY_FROM = 5

/** Takes all that waits for him: quests, chapters, mails, gifts and boxes. */
export async function claimAll(me: Regular): Promise<void> {
  await claimQuests(me)
  await claimGifts(me)
  await openBoxes(me)
  await raiseCollector(me)
}

/** His first gold goes into the collector, until it works from one visit to the next. */
async function raiseCollector(me: Regular) {
  // At level 3 the price is 60. From level 6 on there is none, and he asks for nothing.
  const price = COLLECTOR_PRICES[me.island.collectorLevel - 1]
  if (price && ownsWorking(me, COLLECTOR) && me.gold >= price) await me.ask('AUTO_COLLECT_GOLD_LEVEL_UP')
}

export async function claimQuests(me: Regular): Promise<void> {
  const { player, onServer } = me.game
  for (const [id, { state }] of onServer.questsOf(player).main)
    if (state === CAN_REWARD) await me.ask('QUEST_COMPLETE', { id, isShare: 0 })
  // Finishing a chapter can bring the next one with tasks that are ready already, so he looks
  // again until a chapter has an open task or no tasks.
  for (let isDone = true; isDone; ) {
    const { tasks, number } = onServer.questsOf(player).chapter
    for (const [id, { state }] of tasks)
      if (state === CAN_REWARD) await me.ask('CHAPTER_TASK_REWAR', { id, type: 1 })
    // For an empty list every() is true; without the check of the size a chapter without tasks
    // would count as done.
    isDone = tasks.size > 0 && [...tasks.values()].every(({ state }) => state === FINISHED)
    if (isDone) await me.ask('CHAPTER_TASK_REWAR', { id: number, type: 0 })
  }
  // Below level 5 the daily quests and their boxes are left alone.
  if (me.level < DAILY_FROM) return
  for (const [questId, { state }] of onServer.dailyQuestsOf(player).quests)
    if (state === CAN_REWARD) await me.ask('GET_DAILY_QUEST_REWARD', { questId })
  // The list counts from 0, the request from 1: the first box is asked for as 1. The days of the
  // sign-in below do the same.
  for (const [i, state] of onServer.dailyQuestsOf(player).boxes.entries())
    if (state === CAN_REWARD) await me.ask('GET_DAILY_QUEST_BOX_REWARD', { boxId: i + 1 })
}

async function claimGifts(me: Regular) {
  const { player, onServer } = me.game
  for (const [i, state] of onServer.signInOf(player).days.entries())
    if (state === 1) await me.ask('GetSignReward', { day: i + 1 })
  const road = onServer.roadOf(player)
  for (const [id, { state }] of road.tasks)
    if (state === CAN_REWARD) await me.ask('AWARD_GROW_ROAD_TASK', { id })
  // One request takes all stages, so it is enough that one is within his score and not yet taken.
  if (grow_road_reward.rows.some(({ id, score }) => score <= road.score && !road.free.includes(id)))
    await me.ask('AWARD_GROW_ROAD_ALL_STAGES')
  const { times, rewardTime } = onServer.timeRewardOf(player)
  const next = online_reward.find(times + 1)
  // The time must have passed, not just come: with a start at 1000 and 300 to wait, 1300 is still
  // too early. After the last reward there is no next row.
  if (next && rewardTime + next.time < me.now) await me.ask('GetTimeReward')
  const letters = [...onServer.mailsOf(player).values()]
  // Only mails that carry something and whose reward is still waiting. One request takes them all,
  // and an empty list sends none.
  const gifts = letters.filter(
    mail => mail.rewardStatus === 0 && (mail.rewardStr || mail.itemStr || mail.rewardId),
  )
  if (gifts.length > 0) await me.ask('MAIL_GETREWARD', { mailIds: gifts.map(({ mailId }) => Number(mailId)) })
  const unread = letters.filter(({ status }) => status === 0)
  if (unread.length > 0) await me.ask('MAIL_READ', { mailIds: unread.map(({ mailId }) => Number(mailId)) })
}

async function openBoxes(me: Regular) {
  // The list is copied before the first request. What comes out of a box isn't in it, so a box
  // found in a box waits for the next visit.
  for (const [itemid, amount] of [...me.game.onServer.bagOf(me.game.player).items])
    if (amount > 0 && OPENED.includes(item.row(itemid).type)) await me.ask('ITEM_USE', { itemid, amount })
  if (me.countOf(ITEM.powerTonic) > 0) await me.ask('ITEM_USE', { itemid: ITEM.powerTonic, amount: 1 })
  // The bag is read anew, so that looks from the boxes just opened are used too. They go one at a
  // time, until none is left or the server refuses.
  for (const [itemid] of [...me.game.onServer.bagOf(me.game.player).items])
    if (WORN.includes(item.row(itemid).type))
      while (me.countOf(itemid) > 0 && (await me.ask('ITEM_USE', { itemid, amount: 1 })));
}
