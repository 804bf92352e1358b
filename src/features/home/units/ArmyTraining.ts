import { GameDefine } from '@/core/const'
import { LOCAL } from '@/core/local'
import { SOUND, SoundPath } from '@/core/sound'
import { DATA } from '@/data'
import { sameId } from '@/data/store'
import type { Node } from '@/engine'
import { NET, RequestId } from '@/net'
import { CONFIRM, UI } from '@/ui'
import type { ArmyItem } from '../items/ArmyItem'

const { FunctionKey } = GameDefine

/** What the player can do about a unit in training: end it sooner, or not at all. */
export class ArmyTraining {
  /** The player wants to be asked before a training is cancelled. */
  static SHOW_ARMY_CANCEL_TIP = true

  private _BtnSpeedUp: Node | null = null
  private _BtnCancle: Node | null = null
  private isCancelling = false

  showTrainingButtons(this: ArmyItem): void {
    const isShown = this.Holding && this.isProducing && DATA.UserData.FunctionOn(FunctionKey.Army_Speed_New)
    if (isShown) {
      this._BtnSpeedUp = this.InitCommonButton(this._BtnSpeedUp, 'BtnSpeedUpArmy')
      this._BtnCancle = this.InitCommonButton(this._BtnCancle, 'BtnCancle')
    }
    this.NodeActive(this._BtnSpeedUp, isShown)
    this.NodeActive(this._BtnCancle, isShown)
  }

  OnSpeedCDClick(this: ArmyItem): void {
    if (!DATA.UserData.FunctionOn(FunctionKey.Speed_army)) return
    SOUND.playClip(SoundPath.Button_CommonYes)
    UI.OpenUI('ArmySpeedPopup', this.ID)
  }

  OnCancelBuildClick(this: ArmyItem): void {
    if (!ArmyTraining.SHOW_ARMY_CANCEL_TIP) return this.OnSureCancelBuildClick(true)
    const [question, title] = ['100248', '101012'].map(id => LOCAL.getText(id)) as [string, string]
    CONFIRM.ShowView(question, title, this, this.OnSureCancelBuildClick, null, '', '', true)
  }

  /** `isMarked`: the player doesn't want to be asked again. */
  OnSureCancelBuildClick(this: ArmyItem, isMarked: boolean): void {
    ArmyTraining.SHOW_ARMY_CANCEL_TIP = !isMarked
    if (this.isCancelling) return
    this.isCancelling = true
    const isHere = (id: number | string) => sameId(id, this.ID)
    const building = DATA.UserData.Buildings.findLast(({ CurProductIds }) => CurProductIds.some(isHere))
    const order = { buildingid: building?.Id ?? '', armyid: this.ID }
    NET.send(RequestId.ARMY_CANCEL_PRODUCE, order, ({ data }) => {
      this.isCancelling = false
      if (data) UI.ShowTips(LOCAL.getText('101091'))
    })
  }
}
