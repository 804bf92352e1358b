import { int, text, words } from '../columns'
import { type RowSource, table } from '../Table'

const columns = {
  id: int,
  /** What it changes, as the client's `BuffType` counts. */
  type: int,
  /** 10000: hundredths of a per cent; 1: a plain number. */
  value_type: int,
  /** A filter, empty for always. */
  paraType1: text,
  para1: text,
  paraType2: text,
  para2: text,
  paraType3: text,
  para3: text,
  string: words,
  /** 1 counts down and goes. */
  time_limit: int,
} as const

type Buff = RowSource<typeof columns>

const PER_CENT = 10000
const NUMBER = 1

const buff = (id: number, type: number, value_type: number, more: Buff = {}): Buff => ({
  id,
  type,
  value_type,
  string: `buff_name${id}`,
  ...more,
})

/** A boost for one class of units: 101, 201 or 301. */
const army = (type: number): Buff => ({ paraType1: 'ArmyType', para1: String(type) })
/** A boost for gathering one resource. */
const resource = (kind: number): Buff => ({ paraType1: 'ResourceType', para1: String(kind) })

export default table('effect_buff', columns, [
  buff(101001, 101, NUMBER, { time_limit: 1 }),
  buff(102001, 102, NUMBER),
  buff(103001, 103, PER_CENT),
  buff(108001, 108, PER_CENT),
  buff(109001, 109, PER_CENT),
  buff(111101, 111, PER_CENT, army(101)),
  // The power tonic's. It has a row of its own, because the city's list counts down only rows with a time limit.
  buff(111102, 111, PER_CENT, { ...army(101), string: 'buff_name111101', time_limit: 1 }),
  buff(111201, 111, PER_CENT, army(201)),
  buff(111301, 111, PER_CENT, army(301)),
  buff(135001, 135, PER_CENT),
  buff(138001, 138, NUMBER),
  buff(139001, 139, NUMBER),
  buff(142001, 142, NUMBER),
  buff(143001, 143, PER_CENT, resource(1)),
  buff(143005, 143, PER_CENT, resource(5)),
  buff(143007, 143, PER_CENT, resource(7)),
  buff(153001, 153, NUMBER),
  buff(155001, 155, NUMBER),
  buff(159001, 159, PER_CENT),

  // The heroes' own skills. Their screens divide by 100 once less than all others, so nothing else may use these.
  buff(190001, 111, 100, army(101)),
  buff(190002, 111, 100, army(201)),
  buff(190003, 111, 100, army(301)),

  // Read by their ids.
  buff(920500, 105, NUMBER),
  buff(921006, 111, PER_CENT, army(101)),
  buff(921010, 109, PER_CENT),
  buff(970001, 103, PER_CENT),
  buff(970002, 159, PER_CENT),
  buff(970004, 142, NUMBER),
])
