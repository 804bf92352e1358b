import { int, text, words } from '../columns'
import { type RowSource, table } from '../Table'

const columns = {
  id: int,
  text: words,
  /** A paragraph's look: 2, 3 or 4; sections have none. */
  type: int,
  /** What follows it, joined by ",". */
  child: text,
} as const

/** The rules of the air drop: how many paragraphs each section has. */
const SECTIONS = [2, 3, 2]

const line = (id: number, more: RowSource<typeof columns>) => ({ id, text: `airdrop_rule${id}`, ...more })

/** Sections and paragraphs of popups that explain an activity. */
export default table(
  'guide_activity',
  columns,
  SECTIONS.flatMap((paragraphs, i) => {
    const section = i + 1
    const ids = Array.from({ length: paragraphs }, (_, j) => 10 * section + j + 1)
    return [line(section, { child: ids.join(',') }), ...ids.map(id => line(id, { type: 2 }))]
  }),
)
