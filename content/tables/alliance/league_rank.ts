import { int, words } from '../columns'
import { table } from '../Table'

/** What members may do, and from which rank. A right that is missing here is refused to everyone. */
const RIGHTS: Record<number, number> = {
  1: 4, // change ranks
  3: 4, // expel
  4: 4, // invite to move
  5: 4, // answer applications
  6: 4, // edit the introduction
  10: 4, // change name, badge and conditions
  13: 5, // hand over
  14: 5, // dissolve
  16: 4, // start a science
  17: 3, // recommend a science
  18: 4, // mail to all
  22: 4, // summon the alliance boss
}

export default table(
  'league_rank',
  { id: int, is_show: int, name: words, rank1: int, rank2: int, rank3: int, rank4: int, rank5: int },
  Object.entries(RIGHTS).map(([id, from]) => ({
    id: Number(id),
    is_show: 1,
    name: `alliance_right${id}`,
    rank3: from <= 3 ? 1 : 0,
    rank4: from <= 4 ? 1 : 0,
    rank5: 1,
  })),
)
