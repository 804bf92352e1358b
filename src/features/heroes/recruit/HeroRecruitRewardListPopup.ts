import { TABLE } from '@/core/table'
import { BaseUI } from '@/ui'
import { Extract } from '../rules/freeDraws'
import { isBook } from '../skills/library'
import { drawNamedHero, drawNamedItem, drawNamedSkillItem } from '../widgets/cells'
import type { Shelves } from '../widgets/Shelves'

const idsIn = (column: string) => column.split('|').filter(Boolean).map(Number)
const isBookId = (id: number) => isBook(TABLE.getTableDataById('item', id))

/** The ids without repetitions, the highest quality first. */
function bestFirst(table: 'hero' | 'item', ids: number[]): number[] {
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
    if (!reward) return
    const items = idsIn(reward.item)
    if (extractId === Extract.SkillBooks)
      this.shelves.show(
        { title: 'heroSkill_014', ids: items.filter(isBookId), draw: drawNamedSkillItem },
        { title: 'heroSkill_015', ids: items.filter(id => !isBookId(id)), draw: drawNamedSkillItem },
      )
    else
      this.shelves.show(
        { title: 'hero_list', ids: bestFirst('hero', idsIn(reward.hero)), draw: drawNamedHero },
        { title: 'chance_items', ids: bestFirst('item', items), draw: drawNamedItem },
      )
  }
}
