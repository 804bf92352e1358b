/*
 * Lists the possible rewards of one kind of draw on two shelves. The id of the draw leads to its
 * row, that row to a reward row, whose columns hold ids joined by bars. Skill book draws split
 * their items into books and the rest; other draws put heroes above items, each sorted by quality.
 */
import { TABLE } from '@/core/table'
import { BaseUI } from '@/ui'
import { Extract } from '../rules/freeDraws'
import { isBook } from '../skills/library'
import { drawNamedHero, drawNamedItem, drawNamedSkillItem } from '../widgets/cells'
import type { Section, Shelves } from '../widgets/Shelves'

type Shelf = Omit<Section, 'title'>

/**
 * Empty pieces are dropped before the conversion, which would turn them into 0: "3||7" gives 3 and
 * 7.
 */
const idsIn = (column: string) => column.split('|').filter(Boolean).map(Number)
const isBookId = (id: number) => isBook(TABLE.getTableDataById('item', id))

/** The ids without repetitions, the highest quality first. */
function bestFirst(table: 'hero' | 'item', ids: number[]): number[] {
  // An id without a row counts as quality 0 and so sinks to the end.
  const quality = (id: number) => TABLE.getTableDataById(table, id)?.quality ?? 0
  return [...new Set(ids)].sort((a, b) => quality(b) - quality(a))
}

/** All that a kind of draw can bring. */
export class HeroRecruitRewardListPopup extends BaseUI {
  shelves!: Shelves

  override onShow(para: [extractId?: number]): void {
    super.onShow(para)
    const [extractId = Extract.Normal] = para
    const reward = TABLE.getTableDataById(
      'reward',
      TABLE.getTableDataById('extract', extractId)?.rewardId ?? 0,
    )
    // Without a reward row the shelves are left untouched.
    if (!reward) return
    const items = idsIn(reward.item)
    const [upper, lower]: [Shelf, Shelf] =
      extractId === Extract.SkillBooks
        ? [
            { ids: items.filter(isBookId), draw: drawNamedSkillItem },
            { ids: items.filter(id => !isBookId(id)), draw: drawNamedSkillItem },
          ]
        : [
            { ids: bestFirst('hero', idsIn(reward.hero)), draw: drawNamedHero },
            { ids: bestFirst('item', items), draw: drawNamedItem },
          ]
    this.shelves.show({ title: 'heroSkill_014', ...upper }, { title: 'heroSkill_015', ...lower })
  }
}
