/*
 * Shows a talent's old and new state side by side with the difference in bonus. The change's type
 * picks the group of nodes: 1 for a comprehension, otherwise a roll. Asking for one more closes
 * the popup and leaves the request to HeroLearnTalent through an event; only storeBtn sends a
 * request itself, to put the rolled talent into the slot.
 */
import { LOCAL } from '@/core/local'
import type { Label, Node } from '@/engine'
import { EVENT } from '@/framework/events'
import { RequestId } from '@/net'
import { BaseUI, UI } from '@/ui'
import { Asker } from '@/ui/controls'
import type { EffectTitlePrefab } from '@/ui/effects'
import type { ShardPurse } from '../widgets/ShardPurse'
import type { TalentView } from './TalentView'
import { gainText, type TalentChange } from './talents'

/** A talent slot before and after one comprehension, or beside the talent that a re-roll offers for it. */
export class HeroTalentExchangePop extends BaseUI {
  title!: EffectTitlePrefab
  nowView!: TalentView
  newView!: TalentView
  comprehendNode!: Node
  gain!: Label
  purse!: ShardPurse
  rerollNode!: Node
  private change!: TalentChange
  private readonly asker = new Asker(this)

  override onShow(para: [change: TalentChange]): void {
    super.onShow(para)
    const change = (this.change = para[0])
    const isComprehension = change.type === 1
    this.title.Init(LOCAL.getText('hero_talent_new'))
    this.nowView.show(change.nowTalentId, change.nowProgress, change.nowAdd)
    this.newView.show(change.newTalentId, change.newProgress, change.newAdd)
    this.comprehendNode.active = isComprehension
    this.rerollNode.active = !isComprehension
    // The difference is negative when a roll is weaker: from 12 to 9 passes -3 to gainText.
    this.gain.text = `(${gainText(change.newAdd - change.nowAdd)})`
    this.purse.show(change.heroData)
  }

  getOneMore(): void {
    this.makeWayFor('GET_OME_MORE')
  }

  exchangeOneMore(): void {
    this.makeWayFor('EXCHANGE_OME_MORE')
  }

  /** Closes without its animation, because a panel that is still open can't show the next result. */
  private makeWayFor(event: 'GET_OME_MORE' | 'EXCHANGE_OME_MORE') {
    UI.CloseUI('heroTalentExchangePop', false)
    EVENT.emit(event)
  }

  storeBtn(): void {
    const { heroData, index } = this.change
    // EXCHANGE_STORE makes the talent screen redraw its slots. An answer without data neither
    // emits it nor closes the popup, so the offer stays in view.
    this.asker
      .send(RequestId.REPLACE_HERO_TALENT, { heroId: heroData.Id, index: Number(index) })
      .always(({ data }) => data && EVENT.emit('EXCHANGE_STORE'))
      .draw(({ data }) => data && this.close())
  }
}
