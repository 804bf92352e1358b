import { commonShard, heroShard, ITEM, SIZES, skillBook, skillFragment } from '#/content/tables/goods/ids'
import item from '#/content/tables/goods/item'
import heroTable from '#/content/tables/heroes/hero'
import hero_level from '#/content/tables/heroes/hero_level'
import hero_skill from '#/content/tables/heroes/hero_skill'
import type { HeroRecord } from '#/protocol/heroes'
import { BOOKS_FOR_NEXT, FRAGMENTS_FOR_BOOK } from '@/core/tools/rules/goods'
import { FULL_TALENT, LAST_STAR, levelCap } from '@/data/heroes/heroStats'
import type { Regular } from './Regular'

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
/** A talent costs a third of this. */
const FOR_TALENT = 300
/** From the largest to the smallest. */
const BOOKS = [3, 2, 1, 0].map(size => SIZES.heroExperience + size)
const SKILLS = hero_skill.rows.filter(({ id }) => item.find(skillFragment(id)))
/** He has the time for so many promotions on one visit. */
const PROMOTIONS = 5

type Quality = 1 | 2 | 3 | 4 | 5
const qualityOf = (id: number) => heroTable.row(id).quality as Quality

const team = (me: Regular): HeroRecord[] =>
  [...me.state.heroesOf(me.game.player).heroes.values()].sort(
    (a, b) => qualityOf(b.id) - qualityOf(a.id) || a.id - b.id,
  )

export async function careForHeroes(me: Regular): Promise<void> {
  if (me.level < HEROES_FROM) return
  await recruit(me)
  await bind(me)
  let promotions = PROMOTIONS
  const heroes = team(me)
  for (const hero of heroes) {
    while (promotions > 0 && (await promote(me, hero))) promotions--
    await teach(me, hero)
    await understand(me, hero)
  }
  // The better a hero, the farther he may be ahead of the others.
  const lead = ({ id, level }: HeroRecord) => level / qualityOf(id) ** 2
  const [hungriest] = heroes
    .filter(({ level, star }) => level < levelCap(star))
    .sort((a, b) => lead(a) - lead(b))
  if (hungriest) await feed(me, hungriest)
}

async function recruit(me: Regular) {
  const { player, onServer } = me.game
  const draw = (extractId: number, num = 1) =>
    me.ask('HERO_RECRUIT', { extractId, num, useDiamond: false, isFree: false, useHaveNum: false })
  const waits = onServer.heroWaitsOf(player)
  const today = onServer.heroCountersOf(player).draws
  if (today.hero1FreeTodayNum > 0 && waits.hero1FreeEndTime < me.now) await draw(1)
  if (waits.hero2FreeEndTime < me.now) await draw(2)
  if (today.heroSkillFreeTodayNum === 0) await draw(4)
  for (const [kind, ticket] of DRAWS)
    while (me.countOf(ticket) > 0 && (await draw(kind, me.countOf(ticket) < 10 ? 1 : 10)));
  if (me.gold > SPARE_GOLD) await me.ask('GoldBuyItem', { shopId: TICKETS, amount: 1 })
  for (const { id, fragmentsNumber } of heroTable.rows)
    if (!onServer.heroesOf(player).heroes.has(id) && me.countOf(heroShard(id)) >= fragmentsNumber)
      await me.ask('HERO_COMPOSE', { heroId: id })
}

/** A step towards the next star. Common shards take the place of those that he lacks. */
async function promote(me: Regular, hero: HeroRecord): Promise<boolean> {
  if (hero.star >= LAST_STAR) return false
  const quality = qualityOf(hero.id)
  const missing = hero_level.row(hero.star)[`star${quality}`] - me.countOf(heroShard(hero.id))
  const itemId = commonShard(quality)
  if (missing > me.countOf(itemId)) return false
  if (missing > 0) await me.ask('HERO_CONVERT_PATCH', { heroId: hero.id, itemId, num: missing })
  return (await me.ask('HERO_STAR_RISE', { heroId: hero.id })) !== undefined
}

/** As many books as he can take in up to his highest level, and none that would be wasted. */
async function feed(me: Regular, hero: HeroRecord) {
  let hunger = -hero.levelExp
  for (let level = hero.level; level < levelCap(hero.star); level++)
    hunger += hero_level.row(level)[`exp${qualityOf(hero.id)}`]
  const items: string[] = []
  for (const book of BOOKS) {
    const points = Number(item.row(book).para1)
    const count = Math.min(me.countOf(book), Math.floor(hunger / points))
    if (count <= 0) continue
    items.push(`${book},${count}`)
    hunger -= count * points
  }
  if (items.length > 0) await me.ask('HERO_USE_EXP_ITEMS', { heroId: hero.id, items })
}

/** Loose pages become books. */
async function bind(me: Regular) {
  for (const { id } of SKILLS) {
    const amount = Math.floor(me.countOf(skillFragment(id)) / FRAGMENTS_FOR_BOOK)
    if (amount > 0) await me.ask('ITEM_USE', { itemid: skillFragment(id), amount })
  }
}

async function teach(me: Regular, hero: HeroRecord) {
  for (const [index, { skillId, level }] of hero.skills.entries()) {
    if (skillId) {
      const itemId = skillBook(skillId, level)
      if (me.countOf(itemId) >= BOOKS_FOR_NEXT - 1)
        await me.ask('LEVEL_UP_INSTALLED_HERO_SKILL', { heroId: hero.id, itemId })
      continue
    }
    const book = SKILLS.filter(({ id }) => hero.skills.every(known => known.skillId !== id))
      .map(({ id }) => skillBook(id, 1))
      .find(id => me.countOf(id) > 0)
    if (book) await me.ask('STUDY_HERO_SKILL', { heroId: hero.id, index, itemId: book })
  }
}

/** The shards of a hero with all stars go into his first talent. */
async function understand(me: Regular, hero: HeroRecord) {
  if (hero.star < LAST_STAR) return
  const at = { heroId: hero.id, index: 0 }
  if (!hero.talents[0] && (me.gold < FOR_TALENT || !(await me.ask('UNLOCK_HERO_TALENT_SLOT', at)))) return
  const talent = hero.talents[0]!
  while (talent.ttsr < FULL_TALENT && me.countOf(heroShard(hero.id)) >= 10)
    if (!(await me.ask('UNDERSTAND_HERO_TALENT', { ...at, num: 10 }))) return
}
