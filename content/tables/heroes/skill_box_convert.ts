import { int, keys } from '../columns'
import { ITEM } from '../goods/ids'
import { table } from '../Table'

/** Trades skill chips for a box. The request carries the position, so ids run from 1 without gaps. */
export default table(
  'skill_box_convert',
  { id: int, needItem: keys('item', ',', '|'), rewardItem: keys('item', ',', '|') },
  [
    { id: 1, needItem: `${ITEM.skillChip}|50`, rewardItem: `${ITEM.smallSkillBox}|1` },
    { id: 2, needItem: `${ITEM.skillChip}|150`, rewardItem: `${ITEM.goodSkillBox}|1` },
  ],
)
