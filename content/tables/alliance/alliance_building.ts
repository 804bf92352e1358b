import { int, picture, text, words } from '../columns'
import { table } from '../Table'

const FORTRESSES = [
  { build_value: 200, side: 10, members: 0, sciences: 0, strong: '' },
  { build_value: 1000, side: 14, members: 5, sciences: 5, strong: '' },
  { build_value: 5000, side: 18, members: 10, sciences: 30, strong: '5,10' },
]

/** What an alliance builds on the world map, and the land around it that becomes its own. */
export default table(
  'alliance_building',
  {
    id: int,
    name: words,
    /** 1 fortress. */
    type: int,
    is_visible: int,
    prefab: picture('image/world_unit/'),
    build_value: int,
    donation_value: int,
    donation_value_score: int,
    ligeance_width: int,
    ligeance_height: int,
    width: int,
    height: int,
    /** Members, alliance power and science levels needed; then "members,player level". */
    unlock1: int,
    unlock2: int,
    unlock3: int,
    unlock4: text,
    /** Ranks that may place and remove it; 5 leads. */
    jurisdiction: text,
  },
  FORTRESSES.map(({ build_value, side, members, sciences, strong }, i) => ({
    id: i + 1,
    name: `alliance_building_name${i + 1}`,
    type: 1,
    is_visible: 1,
    prefab: `fortress_${i + 1}`,
    build_value,
    donation_value: 10,
    donation_value_score: 5,
    ligeance_width: side,
    ligeance_height: side,
    width: 2,
    height: 2,
    unlock1: members,
    unlock3: sciences,
    unlock4: strong,
    jurisdiction: '4;5',
  })),
)
