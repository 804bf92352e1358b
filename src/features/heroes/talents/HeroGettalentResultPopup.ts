/*
 * Lists what each comprehension of a batch has gained, with the talent as it now stands and the
 * total. All of it comes from the TalentChange passed to onShow; the popup sends no request. The
 * button for another round emits an event that makes HeroLearnTalent comprehend ten times again.
 */
import { LOCAL } from '@/core/local'
import { instantiate, Label, type Node } from '@/engine'
import { EVENT } from '@/framework/events'
import { AnnouncingUI, UI } from '@/ui'
import type { EffectTitlePrefab } from '@/ui/effects'
import type { ShardPurse } from '../widgets/ShardPurse'
import type { TalentView } from './TalentView'
import { bonusOf, percentText, progressOf, type TalentChange } from './talents'

/** What each of ten comprehensions has added to a talent. */
export class HeroGettalentResultPopup extends AnnouncingUI {
  title!: EffectTitlePrefab
  talent!: TalentView
  content!: Node
  /** The template of a comprehension, with the labels "index" and "addLabel". */
  cellItem!: Node
  totalAdd!: Label
  purse!: ShardPurse

  override onShow(para: [change: TalentChange]): void {
    super.onShow(para)
    const [{ newTalentId, newProgress, newAdd, heroData, addTtsrs = [] }] = para
    this.title.Init(LOCAL.getText('hero_talent_got'))
    this.talent.show(newTalentId, newProgress, newAdd)
    // Comes after show, so that this text is the one that stays in the bonus label.
    this.talent.bonus.text = percentText(newAdd)
    this.purse.show(heroData)
    this.content.destroyChildren()
    for (const [i, gain] of addTtsrs.entries()) {
      const cell = instantiate(this.cellItem)
      cell.active = true
      cell.find('index')!.getComponent(Label)!.text = String(i + 1)
      cell.find('addLabel')!.getComponent(Label)!.text = percentText(progressOf(gain))
      this.content.addChild(cell)
    }
    // The rows show progress, but the total is a bonus: the raw gains are added up first, so 2 and
    // 3 go into bonusOf as 5.
    const total = addTtsrs.reduce((sum, gain) => sum + gain, 0)
    this.totalAdd.text = percentText(bonusOf(heroData, newTalentId, total))
  }

  getTenTimesClick(): void {
    // Closing comes before the event, since the next result opens this same popup.
    UI.CloseUI('heroGetTenTalentPopup', false)
    EVENT.emit('TALENT_GET_OME_MORE')
  }
}
