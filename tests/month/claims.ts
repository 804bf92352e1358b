import grow_road_reward from '#/content/tables/activities/grow_road_reward'
import { ITEM, SIZES } from '#/content/tables/goods/ids'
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
/** The kinds of recruitment with free draws, and their tickets. */
const DRAWS = [
  [1, ITEM.recruit],
  [2, ITEM.recruitAdvanced],
  [4, ITEM.recruitSkill],
] as const
const HEROES_FROM = 4
/** What he has beyond this goes into recruitments, by this row of the shop. */
const SPARE_GOLD = 500
const TICKETS = 7
const COLLECTOR_PRICES = [20, 40, 60, 80, 120]
const DAILY_FROM = 5

/** Takes all that waits for him: quests, chapters, mails, gifts and free draws. */
export async function claimAll(me: Regular): Promise<void> {
  await claimQuests(me)
  await claimGifts(me)
  await recruit(me)
  await openBoxes(me)
  await raiseCollector(me)
}

/** His first gold goes into the collector, until it works from one visit to the next. */
async function raiseCollector(me: Regular) {
  const price = COLLECTOR_PRICES[me.island.collectorLevel - 1]
  if (price && ownsWorking(me, COLLECTOR) && me.gold >= price) await me.ask('AUTO_COLLECT_GOLD_LEVEL_UP')
}

export async function claimQuests(me: Regular): Promise<void> {
  const { player, onServer } = me.game
  for (const [id, { state }] of onServer.questsOf(player).main)
    if (state === CAN_REWARD) await me.ask('QUEST_COMPLETE', { id, isShare: 0 })
  for (let isDone = true; isDone; ) {
    const { tasks, number } = onServer.questsOf(player).chapter
    for (const [id, { state }] of tasks)
      if (state === CAN_REWARD) await me.ask('CHAPTER_TASK_REWAR', { id, type: 1 })
    isDone = tasks.size > 0 && [...tasks.values()].every(({ state }) => state === FINISHED)
    if (isDone) await me.ask('CHAPTER_TASK_REWAR', { id: number, type: 0 })
  }
  if (me.level < DAILY_FROM) return
  for (const [questId, { state }] of onServer.dailyQuestsOf(player).quests)
    if (state === CAN_REWARD) await me.ask('GET_DAILY_QUEST_REWARD', { questId })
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
  if (grow_road_reward.rows.some(({ id, score }) => score <= road.score && !road.free.includes(id)))
    await me.ask('AWARD_GROW_ROAD_ALL_STAGES')
  const { times, rewardTime } = onServer.timeRewardOf(player)
  const next = online_reward.find(times + 1)
  if (next && rewardTime + next.time < me.now) await me.ask('GetTimeReward')
  const letters = [...onServer.mailsOf(player).values()]
  const gifts = letters.filter(
    mail => mail.rewardStatus === 0 && (mail.rewardStr || mail.itemStr || mail.rewardId),
  )
  if (gifts.length > 0) await me.ask('MAIL_GETREWARD', { mailIds: gifts.map(({ mailId }) => Number(mailId)) })
  const unread = letters.filter(({ status }) => status === 0)
  if (unread.length > 0) await me.ask('MAIL_READ', { mailIds: unread.map(({ mailId }) => Number(mailId)) })
}

async function recruit(me: Regular) {
  if (me.level < HEROES_FROM) return
  const { player, onServer } = me.game
  const draw = (extractId: number) =>
    me.ask('HERO_RECRUIT', { extractId, num: 1, useDiamond: false, isFree: false, useHaveNum: false })
  const waits = onServer.heroWaitsOf(player)
  const today = onServer.heroCountersOf(player).draws
  if (today.hero1FreeTodayNum > 0 && waits.hero1FreeEndTime < me.now) await draw(1)
  if (waits.hero2FreeEndTime < me.now) await draw(2)
  if (today.heroSkillFreeTodayNum === 0) await draw(4)
  for (const [kind, ticket] of DRAWS) while (me.countOf(ticket) > 0 && (await draw(kind)));
  if (me.gold > SPARE_GOLD) await me.ask('GoldBuyItem', { shopId: TICKETS, amount: 1 })
  await raiseHeroes(me)
}

/** He feeds his best two, who lead his armies. */
async function raiseHeroes(me: Regular) {
  const { player, onServer } = me.game
  const best = [...onServer.heroesOf(player).heroes.values()].sort((a, b) => b.id - a.id).slice(0, 2)
  for (const hero of best) {
    const books = [0, 1, 2, 3].map(i => [SIZES.heroExperience + i, me.countOf(SIZES.heroExperience + i)])
    const items = books.filter(([, count]) => count! > 0).map(entry => entry.join())
    if (items.length > 0 && hero.level < 10 * hero.star)
      await me.ask('HERO_USE_EXP_ITEMS', { heroId: hero.id, items })
  }
}

async function openBoxes(me: Regular) {
  for (const [itemid, amount] of [...me.game.onServer.bagOf(me.game.player).items])
    if (amount > 0 && OPENED.includes(item.row(itemid).type)) await me.ask('ITEM_USE', { itemid, amount })
}
