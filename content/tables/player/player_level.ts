import { float, int, text } from '../columns'
import { experienceAt, income, lesson, PLAYER_LEVELS, weightOf } from '../curves'
import { range, table } from '../Table'
import { openings } from './openings'

/** Daily quests stay worth their while when levels take days. */
const dailyWeight = (level: number) => Math.max(1, weightOf(level) / 5)

export default table(
  'player_level',
  {
    id: int,
    /** Total experience at which the level ends, counted from the start of the game. */
    exp: int,
    levelup_show: text,
    unlock_show: text,
    /** Coins a second. */
    gather_coin_speed: float,
    dailyTask_gold: int,
    dailyTask_exp: int,
    donation_gold: int,
    /** Slot items for the n-th extra warehouse slot, whatever the level. */
    lattice_price: int,
    /** Donations that bring the alliance boss to this level. */
    boss_exp: int,
  },
  range(1, PLAYER_LEVELS, level => ({
    id: level,
    exp: experienceAt(level),
    levelup_show: openings(level)
      .map(({ type, id, title, desc }) => [type, id, level, title, desc].join(';'))
      .join('|'),
    unlock_show: nextOpening(level),
    gather_coin_speed: Number((income(level) / 600).toFixed(2)),
    dailyTask_gold: Math.round(income(level) * dailyWeight(level)),
    dailyTask_exp: Math.round(0.04 * lesson(level) * dailyWeight(level)),
    donation_gold: Math.round(income(level) / 2),
    lattice_price: 1 + Math.floor(level / 3),
    boss_exp: 10 + 5 * level,
  })),
)

function nextOpening(level: number): string {
  for (let next = level + 1; next <= PLAYER_LEVELS; next++) {
    const [opening] = openings(next)
    if (opening) return [opening.type, opening.id, next, opening.title].join(';')
  }
  return ''
}
