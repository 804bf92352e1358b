import { int, key, picture, words } from '../columns'
import { gift, type Reward } from '../goods/gift'
import { ITEM } from '../goods/ids'
import science from '../science/science'
import { range, table } from '../Table'
import { ASK } from './conditions'
import type { Quest } from './later'
import { CHAPTERS, chapterReward, LED } from './task'

/** A chapter's reward holds the research items that the next one needs at once. */
const itemsFor = (tasks: Quest[] = []) =>
  tasks
    .filter(({ condition, at }) => condition === ASK.research && at <= LED)
    .map(({ condition_id }) => science.row(condition_id))
    .map(({ item_id, item_amount }) => [item_id, item_amount] as const)

/** Of use for the houses of that time. */
const HOUSE_KIT = { chapter: 2, items: [[ITEM.houseKit, 1]] as const }

/** Each chapter pays so many minutes of the player's own income: about a tenth of the time that he plays for it. */
const MINUTES = [5, 10, 30, 360, 1440]

export const chapterRewards: Reward[] = CHAPTERS.map((tasks, i) =>
  gift(chapterReward(i + 1), {
    income: 6 * MINUTES[i]!,
    gold: Math.max(30, 5 * tasks.length),
    // The first box of all is a full one.
    items: [
      [i === 0 ? ITEM.royalBox : ITEM.treasureBox, 1],
      ...(i + 1 === HOUSE_KIT.chapter ? HOUSE_KIT.items : []),
      ...itemsFor(CHAPTERS[i + 1]),
    ],
  }),
)

export default table(
  'chapter_task',
  {
    id: int,
    chapter_text: words,
    chapter_name: words,
    // Spelt so by the client.
    chapter_discription: words,
    chapter_icon: picture(),
    reward_id: key('reward'),
    chapter_text_art: picture(),
    chapter_name_art: picture(),
  },
  range(1, CHAPTERS.length, chapter => ({
    id: chapter,
    chapter_text: `chapter_text${chapter}`,
    chapter_name: `chapter_name${chapter}`,
    chapter_discription: `chapter_desc${chapter}`,
    chapter_icon: `image/chapter/chapter_${chapter}`,
    reward_id: chapterReward(chapter),
    chapter_text_art: `image/chapter/banner_left_${chapter}`,
    chapter_name_art: `image/chapter/banner_right_${chapter}`,
  })),
)
