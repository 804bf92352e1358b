import { int, key, text, words } from '../columns'
import { UNIT_LEVELS, unitPower } from '../curves'
import { workerStands } from '../island/worker'
import { type RowSource, range, table } from '../Table'
import { LINES, type Line, unitId } from './lines'

const columns = {
  id: int,
  type: key('army_class'),
  level: int,
  max_level: int,
  model_id: key('model'),
  name: words,
  desc: words,
  /** The line's name, "land army". */
  key_name: words,
  quality: int,
  width: int,
  height: int,
  point_type: int,
  worker_offset: text,
  click_sound: text,
  /** Life and strength of one unit. */
  power: int,
  /** Player power gained when a merge makes this unit. */
  power_new: int,
  /** Coins that the merge counts as, for its experience alone. */
  upgrade_coin: int,
  load: int,
  load_coin: int,
  boss_power: int,
} as const

type Unit = RowSource<typeof columns>

const WATER = 0
const LAND = 1

/** Two units of a level make one of the next, which is worth more than both. */
const gain = (line: Line, level: number) =>
  level === 1 ? power(line, 1) : Math.max(1, power(line, level) - 2 * power(line, level - 1))
const power = (line: Line, level: number) => Math.round(line.power * unitPower(level))

/** The level by which a unit is named: from 11 on six levels have one name. */
const named = (level: number) => (level <= 10 ? level : level - ((level - 11) % 6))

const unit =
  (line: Line) =>
  (level: number): Unit => ({
    id: unitId(line, level),
    type: line.type,
    level,
    max_level: UNIT_LEVELS,
    model_id: 100 * line.number + level,
    name: `army_name${unitId(line, line.oneName ? 1 : named(level))}`,
    desc: `army_desc${line.type}`,
    key_name: `army_line${line.number}`,
    quality: Math.min(5, Math.ceil(level / 2)),
    width: 1,
    height: 1,
    point_type: line.type === 201 ? WATER : LAND,
    worker_offset: workerStands(1),
    click_sound: 'sound/army_soldier',
    power: power(line, level),
    power_new: gain(line, level),
    upgrade_coin: 20 * 2 ** (level - 1),
    load: Math.round(line.load * 100 * 1.1 ** (level - 1)),
    load_coin: Math.round(line.load * 120 * 2 ** (level - 1)),
  })

/** Units that no player owns; they keep the highest ids, since features take the first that fits. */
const other = (id: number, model_id: number, name: string, more: Unit = {}): Unit => ({
  ...unit(LINES[0]!)(1),
  id,
  max_level: 1,
  model_id,
  name,
  power: 20,
  ...more,
})

export default table('army', columns, [
  ...LINES.flatMap(line => range(1, UNIT_LEVELS, unit(line))),
  // The first battle: two defenders, and the helpers who land beside the player.
  // The defenders' power is what the battle's script deals to them.
  other(90002, 901, 'army_name90002', { power: 28 }),
  other(90003, 902, 'army_name90003', { power: 15 }),
  other(90004, 903, 'army_name90004'),
  // Alliance bosses by level.
  ...range(1, UNIT_LEVELS, level =>
    other(91000 + level, 910, 'army_name91001', {
      level,
      max_level: UNIT_LEVELS,
      quality: 5,
      power: 5 * unitPower(level),
      boss_power: 100 * unitPower(level),
    }),
  ),
  other(92001, 920, 'army_name92001', {
    quality: 5,
    level: 10,
    power: 10 * unitPower(10),
    boss_power: 400 * unitPower(17),
  }),
])
