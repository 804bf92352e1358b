import type { Reward } from '#/protocol'
import { EventId, GameDefine } from '@/core/const'
import { LOCAL } from '@/core/local'
import { GameTools } from '@/core/tools'
import { DATA } from '@/data'
import { instantiate, type Node, stage, touches } from '@/engine'
import { EVENT } from '@/framework/events'
import { provideInstance, serviceInUse, singleton } from '@/framework/service'
import { CommonTips } from '../messages/CommonTips'
import type { SystemNotice } from '../notices'
import type { PanelArgs } from '../panels'
import { fillCanvasSlot } from './canvasSlot'
import { soundLateButton } from './lateSounds'
import { PanelManager } from './PanelManager'
import { rewardText } from './rewardText'

declare module '@/framework/service' {
  interface Services {
    ui: UIManager
  }
}

export enum UITYPEPOP {
  QUEST = 0,
  LEVELUP = 1,
  UNLOCKITEM = 2,
  REWARDITEM = 3,
}

/** A pop-up that waits for the main screen, with what its panel is opened with. */
export type PopUp =
  | { type: UITYPEPOP.QUEST | UITYPEPOP.LEVELUP; data: unknown }
  | { type: UITYPEPOP.UNLOCKITEM; data: PanelArgs<'UnLockPanelComponent'>[0] }
  | NonNullable<PanelArgs<'RewardItemPanel'>[0]>

/** Above the middle of the screen: over the title of a popup rather than over what it shows. */
const TOASTS = 490
/** The highest level at which things merge only two by two. */
const LAST_WITHOUT_ROWS = 7
/** What the panel of new features gets to announce that several things can be merged at once. */
const BATCH_MERGE = { type: 3, id: 0 }

/**
 * The panels, and the short messages over them. It stands on the canvas that outlives all scenes:
 *
 *     UI.OpenUI('DetailPanel', title, rules)
 *     UI.ShowTips(refusal)
 */
export class UIManager extends PanelManager {
  private static _Instance: UIManager | null = null

  /** Copied to the top layer with the first toast. */
  tipsNode!: Node
  scrollTipsNode!: Node
  waiteNode!: Node
  waitMask!: Node
  noticeNode!: Node
  /** Pop-ups that wait for the main screen; they are taken from the end. */
  readonly UIPOPDATAS: PopUp[] = []
  private _tipCommon: CommonTips | null = null

  /** Null until the canvas exists. */
  static Instance(): UIManager | null {
    return UIManager._Instance
  }

  override cpnLoad(): void {
    const { node } = this
    node.zIndex = 1000
    UIManager._Instance = this
    provideInstance('ui', this)
    this.UICanvasNode = node
    stage.keep(node)
    fillCanvasSlot(node)
  }

  override cpnDestroy(): void {
    super.cpnDestroy()
    if (UIManager._Instance === this) UIManager._Instance = null
  }

  override cpnEnable(): void {
    EVENT.on(EventId.PlayerLevelUp, this.PlayerUp, this)
    touches.on('pressed', soundLateButton, this)
  }

  override cpnDisable(): void {
    EVENT.off(EventId.PlayerLevelUp, this.PlayerUp, this)
    touches.off('pressed', soundLateButton, this)
  }

  // ── toasts ──

  /** Shows a toast; a missing text is ignored. */
  override ShowTips(text: string): void {
    if (text == null) return
    this._tipCommon ??= this.addTips(this.tipsNode)
    const scale = GameTools.tabletScale()
    Object.assign(this._tipCommon.node, { y: TOASTS * scale, scale })
    this._tipCommon.ShowTips(text)
  }

  ShowRewardTips(reward: Reward | null | undefined): void {
    const text = rewardText(reward)
    if (text) this.ShowTips(text)
  }

  /** A line that crosses the screen once. */
  ShowScrollTip(text: string): void {
    if (text != null) this.addTips(this.scrollTipsNode).ShowScrollTip(text)
  }

  private addTips(template: Node): CommonTips {
    const copy = instantiate(template)
    copy.active = true
    this.topLayer.addChild(copy)
    return copy.getComponent(CommonTips)!
  }

  // ── waiting ──

  /** Shows the wait spinner for at most `maxWaitTime` seconds. It blocks touches even without its mask. */
  override showWaitAnim(showMask = true, maxWaitTime = 15): void {
    this.waiteNode.active = true
    this.waitMask.active = true
    this.waitMask.opacity = showMask ? 30 : 0
    this.cpnScheduleOnce(this, this.endWaiting, maxWaitTime)
  }

  private endWaiting() {
    this.hideWaitAnim()
    // A panel that hasn't loaded by now opens when the line is back.
    if (this.LoadingPanel.size > 0) this.ShowTips(LOCAL.getText('101001'))
  }

  /** Hides the spinner, even if other operations are still pending. */
  override hideWaitAnim(): void {
    this.cpnUnschedule(this.endWaiting)
    this.waiteNode.active = false
    this.waitMask.active = false
  }

  // ── notices ──

  AddSystemNotice(notice: GameDefine.SystemNoticeData): void {
    const bar = this.noticeNode?.isValid ? this.noticeNode.getComponent('SystemNotice') : null
    ;(bar as SystemNotice | null)?.NoticeByNoticeData(notice)
  }

  // ── pop-ups that wait ──

  /** The store still has the level before. */
  PlayerUp(): void {
    const { UserData } = DATA
    if (UserData.Level !== LAST_WITHOUT_ROWS || !UserData.FunctionOn(GameDefine.FunctionKey.BatchMerge))
      return
    if (isAt('Home')) this.OpenUI('UnLockPanelComponent', BATCH_MERGE)
    else this.UIPOPDATAS.push({ type: UITYPEPOP.UNLOCKITEM, data: BATCH_MERGE })
  }

  CompletQuest(data: unknown): void {
    if (isAt('Battle')) this.UIPOPDATAS.push({ type: UITYPEPOP.QUEST, data })
  }

  CanPopUI(): boolean {
    return this.UIPOPDATAS.length > 0
  }

  /** Away from the island, what tells of something new is dropped. */
  ShowPOPUI(popUp: PopUp): void {
    if (popUp.type === UITYPEPOP.REWARDITEM) this.OpenUI('RewardItemPanel', popUp)
    if (popUp.type === UITYPEPOP.UNLOCKITEM && isAt('Home')) this.OpenUI('UnLockPanelComponent', popUp.data)
  }
}

const isAt = (scene: string) => serviceInUse('scenes')?.CurSceneName === scene

export const UI = singleton('ui', () => UIManager.Instance()!)

// For the developer's console.
Object.assign(globalThis, { UI })
