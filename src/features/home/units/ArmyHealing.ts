/*
 * Takes an injured unit from the tap to the healing request: the worker comes first, then either a
 * video is offered or the progress bar starts and the request follows. The methods are mixed into
 * ArmyItem, so `this` is the unit. It may disappear during the waits, hence the repeated isLive
 * checks.
 */
import { GameDefine } from '@/core/const'
import { LOCAL } from '@/core/local'
import { DATA } from '@/data'
import { instantiate, type Prefab } from '@/engine'
import { service } from '@/framework/service'
import { NET, RequestId } from '@/net'
import { UI } from '@/ui'
import { askWorker, type EndWork } from '../items/askWorker'
import type { ArmyItem } from './ArmyItem'
import { canHealByVideo, countVideo, findVideo } from './videoHealing'

const { FunctionKey, WorkType } = GameDefine
const SECONDS = 0.6
const REQUEST_AFTER = 0.3

/** Heals injured units with the worker's help. */
export class ArmyHealing {
  /** Plays over a unit that is well again. */
  ArmyRecoverEffect!: Prefab

  ArmyRecover(this: ArmyItem): void {
    if (this.AnimeRunning) return
    // In the tutorial there is no worker yet.
    if (service('tutorial').IsInGuide) return this.heal()
    askWorker(this, WorkType.Repair, endWork => {
      // The unit may have recovered or gone before the worker is ready; the work must be ended
      // even then.
      if (!this.isLive() || !this.Injured) endWork()
      else if (canHealByVideo()) findVideo(isThere => this.offerVideo(isThere, endWork))
      else this.heal(endWork)
    })
  }

  private offerVideo(this: ArmyItem, isThere: boolean, endWork: EndWork) {
    if (!isThere) return this.heal(endWork)
    const healed = () => {
      // Ends the work before the isLive check, so that it also ends for a unit that has gone.
      endWork()
      countVideo()
      if (this.isLive()) this.showHealing()
    }
    UI.OpenUI('VideoTreatSoldierPanel', this.ID, this.ArmyID, healed, () => this.heal(endWork))
  }

  private heal(this: ArmyItem, endWork: EndWork = () => {}) {
    endWork()
    if (!this.isLive()) return
    this.showHealing()
    // The request leaves at 0.3 of the bar's 0.6 seconds, so the reply can arrive while the bar
    // still runs.
    this.cpnScheduleOnce(this, this.DelayRecoverArmy, REQUEST_AFTER)
  }

  private showHealing(this: ArmyItem) {
    // The progress bar replaces the injury marker, which returns if the healing fails.
    this.NodeActive(this.NodeByKey('ArmyInjuredNode'), false)
    this.StartAnime(LOCAL.getText('100247'), SECONDS)
  }

  /** The unit's new state comes as a push. */
  DelayRecoverArmy(this: ArmyItem): void {
    const isForAll = DATA.UserData.FunctionOn(FunctionKey.InjuredSoldiers)
    const request = isForAll ? RequestId.ARMY_HELP_ALL : RequestId.ARMY_HELP
    NET.send(request, { armyId: this.ID }, ({ ok }) => {
      if (!this.isLive()) return
      // Does nothing while the bar runs; AnimeCallBack then redraws. After a failure the record
      // still says Injured, which brings the marker back.
      this.RefreshItem()
      if (ok) this.map?.adviseMended()
    })
  }

  /**
   * Called from showState when the drawn state changes from Injured to Normal.
   */
  showRecovered(this: ArmyItem): void {
    const effect = instantiate(this.ArmyRecoverEffect)
    effect.position = this.ItemNode.position
    this.node.addChild(effect)
  }
}
