import { int, picture, text, words } from '../columns'
import { gift, type Reward } from '../goods/gift'
import { ITEM } from '../goods/ids'
import { table } from '../Table'

/** Few, since a single soldier fetches a crate in two minutes. */
const TOKENS = [2, 5, 12]

/** The row of "reward" with the present that a delivered crate gives the finder's alliance. */
export const cratePresent = (crateId: number) => 7150 + crateId
export const cratePresents: Reward[] = TOKENS.map((count, i) =>
  gift(cratePresent(i + 1), { items: [[ITEM.exchangeToken, count]] }),
)

/** Crates of the air drop. */
export default table(
  'deploy',
  {
    id: int,
    name: words,
    desc: words,
    model: picture(),
    /** The loot for the finder and for the finder's alliance: "item id;count|item id;count". */
    drop_client: text,
    /** Ends the names of its pictures on marches and the small map. */
    plot_quality: int,
    /** Items that a transport carries. */
    reward_count: int,
  },
  TOKENS.map((reward_count, i) => ({
    id: i + 1,
    name: `deploy_name${i + 1}`,
    desc: `deploy_desc${i + 1}`,
    model: `image/world_unit/airdrop_${i + 1}`,
    drop_client: `${ITEM.exchangeToken};${Math.floor(reward_count / 2)}|${ITEM.exchangeToken};${reward_count}`,
    plot_quality: i + 1,
    reward_count,
  })),
)
