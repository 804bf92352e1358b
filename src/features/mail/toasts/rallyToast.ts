/*
 * Queues rally announcements and shows them one at a time in a single view, whose prefab is loaded
 * on first need. A message joins the queue and, if nothing is showing, starts the chain: load or
 * reuse the view, draw one rally, wait, take the next. A timer keeps the chain going until the
 * queue is empty and the view is hidden, after which the next message has to start it again.
 */
import type { Rally } from '#/protocol/rallies'
import { LOCAL } from '@/core/local'
import { DATA } from '@/data'
import { rallyTargetOf } from '@/data/alliance'
import { sameId } from '@/data/store'
import { FWSComponent } from '@/display/component'
import { type Animation, instantiate, type Label, type Prefab } from '@/engine'
import { isAgainstUs, showRally } from '@/features/rallies'
import { ComponentBase } from '@/framework/component'
import type { FMessage } from '@/framework/messages'
import { LoadManager } from '@/ui'

const PREFAB = 'ko_prefab/ui/prefabAssemblyMailTips'
const SECONDS = 4

const isStored = ({ teamId }: Rally) =>
  DATA.UserData.AllianceAssemlbyDatas.some(rally => sameId(rally.teamId, teamId))

/** Announces rallies on the main screen, one after another. */
export class AssemblyMailTipsComponent extends FWSComponent {
  anim!: Animation

  /** A notice shows, or its prefab is loading. */
  private showing = false
  private view: AssemblyMailTipsPanelComponent | null = null
  /** Without frames, as in a background tab, many gather here. */
  private showDatas: { rally: Rally; wasStored: boolean }[] = []

  onFMessage_MVC_SHOW_Assembly_MAIL_TIPS({ data }: FMessage<'MVC_SHOW_Assembly_MAIL_TIPS'>): boolean {
    if (!data) return true
    // The flag is taken on arrival. A rally stored by then is dropped once it leaves the store;
    // one not stored yet is shown in any case, since its absence does not prove that it is over.
    this.showDatas.push({ rally: data, wasStored: isStored(data) })
    if (this.showing) return true
    // Set before loading starts, so that messages arriving meanwhile just queue up and no second
    // copy of the prefab is made.
    this.showing = true
    if (this.view) this.ClosePanelTOShow()
    else LoadManager.loadPrefab(PREFAB, (_, prefab) => this.onLoaded(prefab), this)
    return true
  }

  private onLoaded(prefab: Prefab | null) {
    if (prefab) {
      const node = instantiate(prefab)
      this.node.addChild(node)
      this.view = node.getComponent(AssemblyMailTipsPanelComponent)
    } else this.showDatas.length = 0
    // After a failed load the queue is empty, so this merely clears `showing`, and the next
    // message tries to load again.
    this.ClosePanelTOShow()
  }

  /** Shows the next notice, or hides the view when there is none. Rallies that have left the store are over. */
  private ClosePanelTOShow() {
    this.showDatas = this.showDatas.filter(({ rally, wasStored }) => !wasStored || isStored(rally))
    const next = this.showDatas.shift()
    this.showing = !!next
    if (this.view) this.view.node.active = this.showing
    if (!next) return
    this.anim.play('ui_mail_att')
    this.view?.init(next.rally)
    // With three rallies queued, they appear at 0, 4 and 8 seconds, and the view is hidden at 12.
    this.cpnScheduleOnce(this, () => this.ClosePanelTOShow(), SECONDS)
  }
}

export class AssemblyMailTipsPanelComponent extends ComponentBase {
  label!: Label
  /** What a tap leads to. */
  caption!: Label

  private mData: Rally | null = null

  init(rally: Rally): void {
    this.mData = rally
    this.caption.text = LOCAL.getText(isAgainstUs(rally) ? 'rally_details' : 'mail_rally_join')
    const { Alliance, UID } = DATA.UserData
    const { leaderName, leaderAid, targetUid, targetAid } = rally
    // Outside an alliance neither side counts as ours, whatever `Aid` holds then.
    const isOurs = (aid: unknown) => Alliance.isInAlliance() && sameId(aid, Alliance.Aid)
    const target = rallyTargetOf(rally, Alliance.Aid).name
    // Tested first, because a rally against the player may also match the alliance test on
    // `targetAid` below.
    if (sameId(targetUid, UID)) this.label.text = LOCAL.getText('assembly_createinfo4', leaderName)
    else if (isOurs(leaderAid)) this.label.text = LOCAL.getText('assembly_createinfo2', leaderName, target)
    else this.label.text = isOurs(targetAid) ? LOCAL.getText('assembly_createinfo3', leaderName, target) : ''
  }

  ShowDetail(): void {
    if (this.mData) showRally(this.mData)
  }
}
