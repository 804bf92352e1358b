import { heroShard } from '#/content/tables/goods/ids'
import extract from '#/content/tables/heroes/extract'
import hero from '#/content/tables/heroes/hero'
import data_config from '#/content/tables/settings/data_config'
import type { Drawn } from '#/protocol/heroes'
import { nameOf } from '../alliance/info'
import { spend, store } from '../bag/stock'
import { heroesMayFight } from '../battle/forces'
import { freshDice } from '../core/Dice'
import { type Answers, type Call, Refusal } from '../core/Feature'
import { nextDay, seconds } from '../core/time'
import { must } from '../home/things'
import { did } from '../quests/deeds'
import { countToday, type Recruits } from './counters'
import { addHero, heroesOf } from './heroes'
import { drawPrize, isBook, type Prize } from './prizes'

const [NORMAL, ADVANCED, SUPER, BOOKS] = [1, 2, 3, 4]
const [FREE_BOOK_DRAWS, FULL_BOX] = [20009, 20020].map(id => Number(data_config.row(id).value))
/** Seconds from one free draw to the next. */
const PAUSE = { normal: 300, advanced: 86_400 }
/** From this quality on, the other players hear of a new hero. */
const NEWSWORTHY = 4

type Caller = Pick<Call, 'player' | 'server'>

/** Uses up a free draw of this kind. False when none is waiting. */
function takeFreeDraw(recruits: Recruits, kind: number): boolean {
  const now = seconds()
  if (kind === NORMAL && recruits.hero1FreeTodayNum > 0 && recruits.hero1FreeEndTime <= now) {
    recruits.hero1FreeTodayNum--
    recruits.hero1FreeEndTime = recruits.hero1FreeTodayNum > 0 ? now + PAUSE.normal : nextDay()
  } else if (kind === ADVANCED && recruits.hero2FreeEndTime <= now)
    recruits.hero2FreeEndTime = now + PAUSE.advanced
  else if (kind === BOOKS && recruits.heroSkillFreeTodayNum < FREE_BOOK_DRAWS) {
    if (++recruits.heroSkillFreeTodayNum === FREE_BOOK_DRAWS) recruits.heroSkillFreeEndTime = nextDay()
  } else return false
  return true
}

/** Counts paid draws against the day's limit, which the three elite kinds share. */
function countDraws(recruits: Recruits, { id, times }: { id: number; times: number }, num: number) {
  if (times === 0) return
  const counter =
    id === SUPER ? 'heroSuperRecruit' : id === BOOKS ? 'heroSkillLotteryTodayNum' : 'heroEliteNum'
  recruits[counter] += num
  if (recruits[counter] > times) throw new Refusal('hero_draws_left', times + num - recruits[counter])
}

function announce({ player, server }: Caller, heroId: number, textId: string) {
  if (hero.row(heroId).quality < NEWSWORTHY) return
  const notice = { m: textId, heroid: heroId, uid: player.uid, username: nameOf(player) }
  for (const other of server.players.values()) if (other !== player) other.push('PUSH_HERO_NOTICE', notice)
}

/** A hero whom the player has already turns into his shards. */
function hand(call: Caller, prize: Prize): Drawn {
  const { player } = call
  if ('itemId' in prize) {
    store(player, 'items', prize.itemId, prize.itemCount)
    return { items: [prize] }
  }
  const { heroId } = prize
  const named = [{ itemId: heroId, itemCount: 1 }]
  announce(call, heroId, 'public117')
  if (heroesOf(player).heroes.has(heroId))
    return {
      ...hand(call, { itemId: heroShard(heroId), itemCount: hero.row(heroId).fragmentsNumber }),
      herosplit: named,
    }
  addHero(player, heroId)
  return { hero: named }
}

function openBox(recruits: Recruits): Prize[] {
  if (recruits.hero2Num < FULL_BOX) throw new Refusal('public266')
  recruits.hero2Num -= FULL_BOX
  return [drawPrize(freshDice(), ADVANCED, 'chance_hero5')]
}

/** The client's `isFree` is only its guess: the counters decide. */
function draw({ player, params: { extractId, num } }: Call<'HERO_RECRUIT'>, recruits: Recruits): Prize[] {
  const row = extract.find(extractId)
  must(row)
  if (num > 1 || !takeFreeDraw(recruits, extractId)) {
    countDraws(recruits, row, num)
    spend(player, 'items', row.itemId, num)
  }
  if (extractId === ADVANCED) recruits.hero2Num += num
  if (extractId !== BOOKS) did(player, 'recruit', { times: num })
  store(player, 'items', row.itemId_add, num)
  const dice = freshDice()
  const prizes = Array.from({ length: num }, () => drawPrize(dice, extractId))
  // Ten skill draws promise a whole book.
  if (extractId === BOOKS && num > 1 && !prizes.some(isBook))
    prizes[dice.below(num)] = drawPrize(dice, BOOKS, 'chance_books')
  return prizes
}

export const recruitingAnswers = {
  HERO_RECRUIT(call) {
    const { player, params } = call
    if (!heroesMayFight(player)) throw new Refusal('public342')
    must(!params.useHaveNum || (params.extractId === ADVANCED && params.num === 1))
    const { recruits } = countToday(player)
    const prizes = params.useHaveNum ? openBox(recruits) : draw(call, recruits)
    player.push('PUSH_HERO_INFO', recruits)
    return { rewards: prizes.map(prize => hand(call, prize)) }
  },

  HERO_COMPOSE(call) {
    const { player, params } = call
    const row = hero.find(params.heroId)
    must(row && !heroesOf(player).heroes.has(row.id))
    spend(player, 'items', heroShard(row.id), row.fragmentsNumber)
    addHero(player, row.id)
    announce(call, row.id, 'synthesis_hero')
    return {}
  },
} satisfies Answers
