/*
 * Answers the requests to recruit heroes or skill books and to compose a hero from shards. A
 * recruitment is settled first, by a free draw, by items under a daily limit or by a full bonus
 * box. Then the prizes are rolled, the counters are told to the client, and the prizes are handed
 * over one by one. Free draws, waiting times and the progress of the box live in the player's
 * counters, which the functions here change in place.
 */
import { heroShard } from '#/content/tables/goods/ids'
import extract from '#/content/tables/heroes/extract'
import hero from '#/content/tables/heroes/hero'
import type { Drawn } from '#/protocol/heroes'
import { SETTING } from '@/core/const/settings'
import { DAY } from '@/core/const/time'
import { nameOf } from '../alliance/info'
import { spend, store } from '../bag/stock'
import { heroesMayFight } from '../battle/forces'
import { freshDice } from '../core/Dice'
import { did } from '../core/deeds'
import type { Answers, Call } from '../core/Feature'
import type { Player } from '../core/Player'
import { CHANGED, must, Refusal } from '../core/refusals'
import { settings } from '../core/settings'
import { nextDay, seconds } from '../core/time'
import { tellCounters, todayOf, waitsOf } from './counters'
import { addHero, heroesOf } from './heroes'
import { drawPrize, isBook, type Prize } from './prizes'

/**
 * These are the ids of the rows in the table "extract", and the `extractId` that clients send.
 */
const [NORMAL, ADVANCED, SUPER, BOOKS] = [1, 2, 3, 4]
const [FREE_BOOK_DRAWS, FULL_BOX] = settings(SETTING.freeSkillBookDrawsADay, SETTING.recruitmentsForBonusBox)
/** Seconds from one free draw to the next. */
const PAUSE = { normal: 300, advanced: DAY }
/** From this quality on, the other players hear of a new hero. */
const NEWSWORTHY = 4

/** What a player's first free draw of the advanced kind brings in any case. */
const FIRST_PROMISE = 'chance_hero4'

/** Uses up a free draw of this kind. False when none is waiting. */
function takeFreeDraw(player: Player, kind: number): boolean {
  const [{ draws }, waits, now] = [todayOf(player), waitsOf(player), seconds()]
  // The normal kind needs both a draw left for today and the end of the pause. `hero1FreeTodayNum`
  // counts down; when it reaches 0, the next wait lasts until the new day instead of 300 seconds.
  if (kind === NORMAL && draws.hero1FreeTodayNum > 0 && waits.hero1FreeEndTime <= now) {
    draws.hero1FreeTodayNum--
    waits.hero1FreeEndTime = draws.hero1FreeTodayNum > 0 ? now + PAUSE.normal : nextDay()
  } else if (kind === ADVANCED && waits.hero2FreeEndTime <= now) waits.hero2FreeEndTime = now + PAUSE.advanced
  else if (kind === BOOKS && draws.heroSkillFreeTodayNum < FREE_BOOK_DRAWS) {
    // This counter goes up, unlike that of the normal kind: it holds the free draws used. The wait
    // is set just when the last one is gone.
    if (++draws.heroSkillFreeTodayNum === FREE_BOOK_DRAWS) waits.heroSkillFreeEndTime = nextDay()
  } else return false
  return true
}

/** Counts paid draws against the day's limit, which the three elite kinds share. */
function countDraws(player: Player, { id, times }: { id: number; times: number }, num: number) {
  // A limit of 0 in the table means that there is none, and nothing is counted.
  if (times === 0) return
  const { draws } = todayOf(player)
  const counter =
    id === SUPER ? 'heroSuperRecruit' : id === BOOKS ? 'heroSkillLotteryTodayNum' : 'heroEliteNum'
  draws[counter] += num
  // Tells how many draws were left before this request. With a limit of 10, 8 draws made and 5
  // wanted, the counter stands at 13, and 10 + 5 - 13 = 2.
  if (draws[counter] > times) throw new Refusal('hero_draws_left', times + num - draws[counter])
}

function announce(player: Player, heroId: number, textId: string) {
  if (hero.row(heroId).quality < NEWSWORTHY) return
  player.server.broadcast('PUSH_HERO_NOTICE', {
    m: textId,
    heroid: heroId,
    uid: player.uid,
    username: nameOf(player),
  })
}

/** A hero whom the player has already turns into his shards. */
function hand(player: Player, prize: Prize): Drawn {
  if ('itemId' in prize) {
    store(player, 'items', prize.itemId, prize.itemCount)
    return { items: [prize] }
  }
  const { heroId } = prize
  const named = [{ itemId: heroId, itemCount: 1 }]
  // Announced before the check for a duplicate, so a hero who ends as shards is in the news too.
  announce(player, heroId, 'public117')
  // Prizes of one request are handed over in turn, so the second copy of a hero drawn in the same
  // batch already finds him here and becomes shards. The nested call gets an item and goes no
  // deeper.
  if (heroesOf(player).heroes.has(heroId))
    return {
      ...hand(player, { itemId: heroShard(heroId), itemCount: hero.row(heroId).fragmentsNumber }),
      herosplit: named,
    }
  addHero(player, heroId)
  return { hero: named }
}

function openBox(player: Player): Prize[] {
  const waits = waitsOf(player)
  if (waits.hero2Num < FULL_BOX) throw new Refusal('public266')
  // Subtracts the price of one box rather than starting from 0, so surplus draws count for the
  // next box. If a box took 10, a count of 13 would leave 3.
  waits.hero2Num -= FULL_BOX
  return [drawPrize(freshDice(), ADVANCED, 'chance_hero5')]
}

/** The client's `isFree` is only its guess: the counters decide. */
function draw({ player, params: { extractId, num } }: Call<'HERO_RECRUIT'>): Prize[] {
  const row = extract.find(extractId)
  must(row)
  // Must be worked out before `takeFreeDraw`, which moves `hero2FreeEndTime` away from 0, the mark
  // of a player who has not yet had this free draw.
  const promised =
    extractId === ADVANCED && num === 1 && waitsOf(player).hero2FreeEndTime === 0 ? FIRST_PROMISE : undefined
  // `takeFreeDraw` changes the counters, so the order matters: a batch is paid in full and leaves
  // a waiting free draw untouched.
  if (num > 1 || !takeFreeDraw(player, extractId)) {
    countDraws(player, row, num)
    spend(player, 'items', row.itemId, num)
  }
  // Free draws bring the box nearer as well as paid ones.
  if (extractId === ADVANCED) waitsOf(player).hero2Num += num
  if (extractId !== BOOKS) did(player, 'recruit', { times: num })
  store(player, 'items', row.itemId_add, num)
  const dice = freshDice()
  const prizes = Array.from({ length: num }, () => drawPrize(dice, extractId, promised))
  // Ten skill draws promise a whole book.
  if (extractId === BOOKS && num > 1 && !prizes.some(isBook))
    prizes[dice.below(num)] = drawPrize(dice, BOOKS, 'chance_books')
  return prizes
}

export const recruitingAnswers = {
  HERO_RECRUIT(call) {
    const { player, params } = call
    if (!heroesMayFight(player)) throw new Refusal('public342')
    // A box is opened by a request for a single advanced draw; with other parameters the flag is
    // refused.
    must(!params.useHaveNum || (params.extractId === ADVANCED && params.num === 1))
    const prizes = params.useHaveNum ? openBox(player) : draw(call)
    tellCounters(player)
    return { rewards: prizes.map(prize => hand(player, prize)) }
  },

  HERO_COMPOSE({ player, params }) {
    const row = hero.find(params.heroId)
    // Also refuses a hero whom the player has got in the meantime, before shards are taken.
    must(row && !heroesOf(player).heroes.has(row.id), CHANGED)
    // The price is the same `fragmentsNumber` that a duplicate brings in `hand`.
    spend(player, 'items', heroShard(row.id), row.fragmentsNumber)
    addHero(player, row.id)
    announce(player, row.id, 'synthesis_hero')
    return {}
  },
} satisfies Answers
