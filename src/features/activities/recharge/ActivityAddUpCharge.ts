/*
 * Shows the first goals of the add-up recharge as chests with a progress bar, and links to the
 * full list in the hub. Opening the panel and each ACTIVITY_ICON_UPDATE lead to updateView, which
 * reads the activity anew and hands every chest its target. While the panel is enabled, the main
 * screen's icons are hidden.
 */
import { GameDefine } from '@/core/const'
import { LOCAL } from '@/core/local'
import { instantiate, type Label, type Node, type Prefab, type ProgressBar } from '@/engine'
import { hearing } from '@/framework/events'
import { service, serviceInUse } from '@/framework/service'
import { BaseUI, LoadManager, UI } from '@/ui'
import type { ActivityAddUpChargeItem } from './ActivityAddUpChargeItem'
import { ADD_UP_CHARGE } from './addUpButton'

const { UNFINISHED, FINISHED } = GameDefine.ActivityTargetState

const addUpCharge = () => service('activity').getActivityByActivityId(ADD_UP_CHARGE)

/** The first five sums of the add-up recharge as chests along a bar. The hub lists all of them. */
export class ActivityAddUpCharge extends BaseUI {
  static override readonly hears = hearing<ActivityAddUpCharge>({ ACTIVITY_ICON_UPDATE: 'updateView' })

  chests!: ActivityAddUpChargeItem[]
  progress!: ProgressBar
  descLabel!: Label
  redPoint!: Node
  effectNode!: Node

  override cpnEnable(): void {
    super.cpnEnable()
    serviceInUse('mainUI')?.playHideIcons()
  }

  override cpnDisable(): void {
    super.cpnDisable()
    serviceInUse('mainUI')?.playShowIcons()
  }

  override onShow(para: []): void {
    super.onShow(para)
    const decorate = (_: unknown, effect: Prefab | null) => {
      if (!effect) return
      // Clears the effect of an earlier showing, so that opening the panel again does not stack a
      // second one.
      this.effectNode.destroyChildren()
      this.effectNode.addChild(instantiate(effect))
    }
    LoadManager.loadPrefab('effect/prefab/Effect_chongzhi_qilin', decorate, this)
    this.updateView()
  }

  updateView(): void {
    // Sorts the activity's own array in place, so the order by id also holds for whoever reads it
    // next.
    const targets = addUpCharge()?.atarget.sort((a, b) => a.id - b.id)
    if (!targets) return
    const { chests } = this
    // Speaks just for goals beyond the chests, as a chest shows its own effect when it can be
    // claimed.
    this.redPoint.active = targets.slice(chests.length).some(({ state }) => state === FINISHED)
    this.descLabel.text = LOCAL.getText('new_player_recharge_desc003', String(targets.at(-1)?.num ?? 0))
    for (const [i, chest] of chests.entries()) if (targets[i]) chest.init(ADD_UP_CHARGE, i + 1, targets[i])
    const next = targets.findIndex(({ state }) => state === UNFINISHED)
    // With five chests, a first unfinished goal at index 2 gives 2 / 4 = 0.5. Goals past the last
    // chest are capped at 1, and so is a list with none unfinished.
    this.progress.progress = next < 0 ? 1 : Math.min(1, next / (chests.length - 1))
  }

  onBtnClick(): void {
    UI.OpenUI('ActivityPanel', { activityId: ADD_UP_CHARGE }, addUpCharge()?.festivalEntrance)
  }
}
