import { GameDefine } from '@/core/const'
import { DATA } from '@/data'
import { host } from '@/engine'
import { EVENT } from '@/framework/events'
import { findService, serviceInUse } from '@/framework/service'
import { EVENT_TIPS, PeltoEventType } from '../portalTips'
import type { GuideData } from './GuideData'
import { GuideSecAreaId } from './places'

declare module '@/framework/events' {
  interface EventValues {
    /** The hand points at the quest bubble; 1 hides it. */
    onShowTaskTips: [hide?: 1]
    ShowNpcTipNode: []
    HideNpcTipNode: []
  }
}

const { FunctionKey, GuideState } = GameDefine
const POINTED: readonly GameDefine.GuideState[] = [GuideState.PVE, GuideState.ProductArmy, GuideState.Help]
const ANY_LEVEL = 10_000
/** Milliseconds between two seconds' counts after which he must have been away. */
const AWAY = 3000

const FIRST_TIP = '110189'
const LAST_TIP = '110188'
const GENERAL_TIPS = ['110155', '110156', '110157', '110193', '110158', '110159', '110160']
const TIPS = ['110194', ...Array.from({ length: 28 }, (_, i) => String(110_161 + i))]

/** Helps a player who does nothing for a while: shows the step anew, the current quest, or some advice. */
export class TutorialNudges {
  /**
   * Seconds between two hints, and between two pieces of advice. The second grows when the player closes advice at
   * once.
   */
  private readonly stayTime = 10
  NpcSpaceTime = 13
  /** The player level from which the adviser no longer gives tips. */
  readonly NpcTipGuideMinLv = 8
  private _autoOpen = true
  private _autoCheckNum = 0
  private _mainCheckNum = 0
  private _npcTipNum = 0
  /** When the last second was counted, in milliseconds since 1970, and whether the phone was in the background before. */
  private lastTick = 0
  private wasAway = false
  /** What has not been said yet, and what can be said again. */
  private readonly msgVec = [...TIPS]
  private readonly sysTipsVec = GENERAL_TIPS
  /** On the portal edition: what is ready in the town, the latest first. */
  private readonly _npcTipList: string[] = []

  onEnterFrame(this: GuideData): void {
    this.resumeDialogs()
    this.pointAgain()
    if (!this._autoOpen) return
    if (POINTED.includes(this.GuideStep)) {
      // Beneath a speaker's curtain the hand would point at what can't be tapped.
      if (this.isTalking) this.restartHints()
      else if (++this._autoCheckNum >= this.stayTime) this.checkGuideTips()
    } else if (!this.IsInGuide) this.nudge()
  }

  /** Nothing else leads a player back to his repairs: the hand's seconds run out in the background. */
  private pointAgain(this: GuideData) {
    const now = host().now()
    const isBack = this.wasAway
    this.wasAway = now - this.lastTick > AWAY
    this.lastTick = now
    if (isBack && this.GuideStep === GuideState.Repair && !this.isTalking)
      this.checkGuideTips([], false, false)
  }

  private nudge(this: GuideData) {
    if ((serviceInUse('ui')?.GetPopViewNum() ?? 0) > 0) return this.ClearCount()
    const finger = findService('taskGuide')
    this._npcTipNum++
    this._mainCheckNum++
    // A forced step takes every tap, also one on the adviser.
    if (finger?.isForceGuide()) return
    if (this._mainCheckNum >= this.stayTime) {
      this._mainCheckNum = 0
      EVENT.emit('onShowTaskTips')
      finger?.ResetGuide()
    }
    if (this._npcTipNum < this.NpcSpaceTime || !this.hasAdvice()) return
    this._npcTipNum = 0
    if (this.isFuncTipOpen() || DATA.UserData.FunctionOn(FunctionKey.NpcTip)) EVENT.emit('ShowNpcTipNode')
  }

  /** Whether the adviser may still have something to say to this player. */
  getsAdvice(): boolean {
    return DATA.UserData.Level < this.NpcTipGuideMinLv || this.isFuncTipOpen()
  }

  private hasAdvice(this: GuideData) {
    const isNew = DATA.UserData.Level < this.NpcTipGuideMinLv
    return isNew || (this.isFuncTipOpen() && DATA.UserData.Level < ANY_LEVEL && this.hasNPCFuncTip())
  }

  /** Off while the player holds something on the map. */
  setAutoOpen(isOpen: boolean): void {
    if (this.isFuncTipOpen()) return
    this._autoOpen = isOpen
    this.restartHints()
    this.ClearCount()
  }

  /** The player is doing something. */
  ClearCount(): void {
    this._mainCheckNum = this._npcTipNum = 0
  }

  restartHints(): void {
    this._autoCheckNum = 0
  }

  /** The next advice: a text id, or on the portal edition a text. */
  getRandMsg(): string {
    const { UserData } = DATA
    if (!UserData.checkAreaUnLock(GuideSecAreaId)) return FIRST_TIP
    if (UserData.Level >= this.NpcTipGuideMinLv)
      return (this.isFuncTipOpen() && this._npcTipList.shift()) || LAST_TIP
    const { msgVec, sysTipsVec } = this
    if (msgVec.length > 0 && host().random() < 0.5) return msgVec.splice(place(msgVec), 1)[0]!
    return sysTipsVec[place(sysTipsVec)]!
  }

  // ── the portal edition ──

  isFuncTipOpen(): boolean {
    return globalThis.channel === 'Pelto'
  }

  hasNPCFuncTip(): boolean {
    return this._npcTipList.length > 0
  }

  /** Queues the adviser's line for an event, given as a member of `PeltoEventType` or its name. */
  pushNPCTalk(kind: PeltoEventType | string): void {
    if (!this.isFuncTipOpen()) return
    this._npcTipList.unshift(tipOf(kind))
    this._npcTipNum = this.NpcSpaceTime
  }

  removeNPCTalk(kind: PeltoEventType | string): void {
    const queued = this._npcTipList.indexOf(tipOf(kind))
    if (this.isFuncTipOpen() && queued >= 0) this._npcTipList.splice(queued, 1)
  }
}

const place = (list: readonly unknown[]) => Math.floor(host().random() * list.length)
const tipOf = (kind: PeltoEventType | string) =>
  EVENT_TIPS[typeof kind === 'string' ? PeltoEventType[kind as keyof typeof PeltoEventType] : kind]!
