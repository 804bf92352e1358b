/*
 * Adds the buttons for speeding up and cancelling to a unit that is being trained, and handles
 * their taps. The methods declare `ArmyItem` as their `this`, so they must be called on such an
 * item: they take the unit's state, its ID and the node helpers from it. A tap on cancel first
 * goes through a confirmation, and only its callback sends the request.
 */
import { GameDefine } from '@/core/const'
import { SOUND, SoundPath } from '@/core/sound'
import { DATA } from '@/data'
import { sameId } from '@/data/store'
import type { Node } from '@/engine'
import { RequestId, SingleRequest } from '@/net'
import { tip, UI } from '@/ui'
import type { ArmyItem } from './ArmyItem'
import { confirmCancelTraining } from './cancelTraining'

const { FunctionKey } = GameDefine

/** The speed-up and cancel buttons of a unit in training. */
export class ArmyTraining {
  speedUpButton: Node | null = null
  private _BtnCancle: Node | null = null
  private readonly cancelling = new SingleRequest()

  /**
   * The buttons are requested only when they must show, so until then `NodeActive` gets null for
   * them.
   */
  showTrainingButtons(this: ArmyItem): void {
    const isShown = this.Holding && this.isProducing && DATA.UserData.FunctionOn(FunctionKey.Army_Speed_New)
    if (isShown) {
      this.speedUpButton = this.InitCommonButton(this.speedUpButton, 'BtnSpeedUpArmy')
      this._BtnCancle = this.InitCommonButton(this._BtnCancle, 'BtnCancle')
    }
    this.NodeActive(this.speedUpButton, isShown)
    this.NodeActive(this._BtnCancle, isShown)
  }

  OnSpeedCDClick(this: ArmyItem): void {
    if (!DATA.UserData.FunctionOn(FunctionKey.Speed_army)) return
    SOUND.playClip(SoundPath.Button_CommonYes)
    UI.OpenUI('ArmySpeedPopup', this.ID)
  }

  OnCancelBuildClick(this: ArmyItem): void {
    confirmCancelTraining(this, () => this.OnSureCancelBuildClick())
  }

  OnSureCancelBuildClick(this: ArmyItem): void {
    const isHere = (id: number | string) => sameId(id, this.ID)
    // Buildings list the products they are working on; the last one that lists this unit is named
    // in the order.
    const building = DATA.UserData.Buildings.findLast(({ CurProductIds }) => CurProductIds.some(isHere))
    const order = { buildingid: building?.Id ?? '', armyid: this.ID }
    this.cancelling.send(RequestId.ARMY_CANCEL_PRODUCE, order, ({ data }) => data && tip('101091'))
  }
}
