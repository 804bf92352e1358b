import { int, key, picture, text, words } from '../columns'
import { commonShard, heroShard } from '../goods/ids'
import { type Item, KIND, newItem } from '../goods/newItem'
import { range, table } from '../Table'

/** Classes as units have them: 1 land, 2 sea, 3 air. */
interface Hero {
  id: number
  /** Names the portrait. */
  look: string
  type: 1 | 2 | 3
  quality: number
}

/** 101 lands on every island when heroes open; 104 is the star of the hero offers. */
export const HEROES: readonly Hero[] = [
  { id: 101, look: 'builder', type: 1, quality: 3 },
  { id: 102, look: 'ranger', type: 1, quality: 2 },
  { id: 103, look: 'diver', type: 2, quality: 3 },
  { id: 104, look: 'robot', type: 1, quality: 5 },
  { id: 105, look: 'professor', type: 2, quality: 4 },
  { id: 106, look: 'admiral', type: 2, quality: 5 },
  { id: 107, look: 'pilot', type: 3, quality: 4 },
  { id: 108, look: 'major', type: 3, quality: 4 },
  { id: 109, look: 'captain', type: 3, quality: 5 },
  { id: 110, look: 'medic', type: 1, quality: 4 },
]

/** The hero of the super recruitment. */
export const FEATURED_HERO = 104

export const portrait = (look: string) => `image/hero/hero_icon_${look}`
/** The prefab of the hero's bust, hero_tachie001 for hero 101. */
export const bust = (hero: number) => `hero_tachie${String(hero - 100).padStart(3, '0')}`

export const heroItems: Item[] = [
  ...HEROES.map(({ id, look, quality }) =>
    newItem(heroShard(id), KIND.heroShard, '', quality, {
      icon: portrait(look),
      desc: 'item_desc_shard',
      para1: String(id),
    }),
  ),
  ...range(1, 5, quality =>
    newItem(commonShard(quality), KIND.commonShard, `shard_${quality}`, quality, {
      desc: 'item_desc_common_shard',
    }),
  ),
]

/** Five steps a star; the fifth star is the last. */
const STEPS = Array(5).fill('10|10|1').join(',')
const END = '0|0|0'

export default table(
  'hero',
  {
    // For a hero not yet owned the row stands in for the server's record, so no column may be called
    // level, levelExp, star, starExp, state, skills, talents or skinId.
    id: int,
    name: words,
    label: words,
    desc: words,
    skillDesc: words,
    hero_icon: picture(),
    hero_tachie: text,
    backGround: picture('image/hero/hero_bigbg_'),
    type: int,
    quality: int,
    skill: key('hero_skill'),
    /** Where shards come from: 1 recruitment, 2 the gift shop, 3 the super recruitment. */
    source: text,
    is_show: int,
    war: int,
    warAdd: int,
    def: int,
    defAdd: int,
    command: int,
    fragmentsNumber: int,
    upStar1: text,
    upStar2: text,
    upStar3: text,
    upStar4: text,
    upStar5: text,
  },
  HEROES.map(({ id, look, type, quality }) => ({
    id,
    name: `hero_name${id}`,
    label: `hero_label${id}`,
    desc: `hero_desc${id}`,
    skillDesc: `hero_skill_desc${type}`,
    hero_icon: portrait(look),
    hero_tachie: bust(id),
    backGround: String(quality),
    type,
    quality,
    skill: id,
    // Only the featured hero's shards are in the gift shop.
    source: id === FEATURED_HERO ? '1,2,3' : '1',
    is_show: 1,
    war: 20 * quality,
    warAdd: quality,
    def: 20 * quality,
    defAdd: quality,
    command: 10 * quality,
    fragmentsNumber: 10 * quality,
    upStar1: STEPS,
    upStar2: STEPS,
    upStar3: STEPS,
    upStar4: STEPS,
    upStar5: END,
  })),
)
