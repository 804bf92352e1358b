import { ChangeNameType } from '@/core/const/profile'
import { KINGDOM_NAME, ThroneTitle } from '@/core/const/world'
import { LOCAL } from '@/core/local'
import { DATA } from '@/data'
import type { Label, Node } from '@/engine'
import { hearing } from '@/framework/events'
import { RequestId } from '@/net'
import { BaseUI, tip, UI } from '@/ui'
import { Asker } from '@/ui/controls'
import type { EntryList } from '@/ui/lists'
import { isRuler } from '../ThroneController'
import type { KingsNotice } from './KingsNotice'
import { showBuffs } from './ThroneBuffCellComponent'

/** The kingdom's name, the king's notice and the buffs for all. Everybody may read it; the rulers act in it. */
export class ThroneManagePopup extends BaseUI {
  static override readonly hears = hearing<ThroneManagePopup>({
    ThroneDataUpdate: 'refresh',
    ChangeThroneName: 'ChangeThroneName',
  })

  LabThroneName!: Label
  nameEditBtn!: Node
  notice!: KingsNotice
  list!: EntryList
  todayRecruitCnt!: Label
  BtnGift!: Node

  private readonly asker = new Asker(this)

  override onShow(para: []): void {
    super.onShow(para)
    const isKing = DATA.UserData.ThroneData.Title === ThroneTitle.King
    this.nameEditBtn.active = isKing
    this.notice.open(isKing)
    this.todayRecruitCnt.text = LOCAL.getText('kingdom_033', 0)
    this.refresh()
  }

  refresh(): void {
    this.LabThroneName.text = DATA.UserData.ThroneData.Name
    this.BtnGift.active = isRuler()
    this.notice.refresh()
    showBuffs(this.list, 'bought')
  }

  /** The dialog has checked the price. The new name comes back by push. */
  ChangeThroneName(name: string): void {
    const flaw = flawOf(name)
    if (flaw) return tip(flaw)
    this.asker
      .send(RequestId.THRONE_CHANGE_SERVER_NAME, { name })
      .always(({ ok }) => ok && tip('kingdom_067'))
  }

  onEditNameBtnClick(): void {
    UI.OpenUI('ChangeNamePanel', ChangeNameType.THRONE)
  }

  onKingAwardBtnClick(): void {
    UI.OpenUI('ThroneGiftPopup')
  }

  onBuffListBtnClick(): void {
    UI.OpenUI('ThroneBuffListPopup')
  }

  onBuffRecruitClick(): void {
    tip('kingdom_073')
  }
}

/** Why the kingdom can't have this name, as a text id. */
function flawOf(name: string): string | undefined {
  if (name === '') return 'kingdom_065'
  if (!KINGDOM_NAME.test(name)) return '100317'
  return name === DATA.UserData.ThroneData.Name ? 'wonder_046' : undefined
}
