import { int, text } from '../columns'
import { range, table } from '../Table'

/** The highest level: twenty, and twenty more for each star. */
const LEVELS = 120
const SKILL_EXPERIENCE = [10, 20, 30, 40, 50]

/**
 * What heroes need to rise, by quality. The key is a level for the experience and a number of stars for
 * the shards. There must be no row 0: without it a hero still to be composed costs his own number of shards.
 */
export default table(
  'hero_level',
  {
    id: int,
    exp1: int,
    exp2: int,
    exp3: int,
    exp4: int,
    exp5: int,
    star1: int,
    star2: int,
    star3: int,
    star4: int,
    star5: int,
    SkillExp: text,
  },
  range(1, LEVELS, level => {
    const exp = (quality: number) => 10 * quality * level
    const shards = (quality: number) => (level <= 4 ? quality * level : 0)
    return {
      id: level,
      exp1: exp(1),
      exp2: exp(2),
      exp3: exp(3),
      exp4: exp(4),
      exp5: exp(5),
      star1: shards(1),
      star2: shards(2),
      star3: shards(3),
      star4: shards(4),
      star5: shards(5),
      SkillExp: level <= 9 ? SKILL_EXPERIENCE.map(base => base * 3 ** (level - 1)).join('|') : '',
    }
  }),
)
