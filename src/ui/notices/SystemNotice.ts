import { EventId, GameDefine } from '@/core/const'
import { DATA } from '@/data'
import {
  delay,
  type Label,
  moveBy,
  type Node,
  place,
  repeat,
  runAction,
  screen,
  sequence,
  stopAllActions,
} from '@/engine'
import { ComponentBase } from '@/framework/component'
import { EVENT, hearing } from '@/framework/events'

declare module '@/framework/events' {
  interface EventValues {
    systemNoticePause: []
    heroNoticeOver: []
    PlayValentineAnim: [notice?: GameDefine.SystemNoticeData]
  }
}

type Notice = GameDefine.SystemNoticeData

/** Longer texts are not shown. */
export const LONGEST_NOTICE = 400
/** Seconds before each notice. */
export const NOTICE_PAUSE = 0.5

const START = 350
/** Pixels a second; the pass of a short or very long text keeps to these seconds. */
const SPEED = 100
const SHORTEST = 5
const LONGEST = 60

const { ACTIVITY_VALENTIVE } = GameDefine.SystemNoticeType

/** The news ticker: scrolls one line at a time, and pauses while heroes are announced. */
export class SystemNotice extends ComponentBase {
  static override readonly hears = hearing<SystemNotice>({
    systemNoticePause: 'onPause',
    heroNoticeOver: 'onHeroNoticeOver',
  })

  LabText!: Label
  BaseNode!: Node
  NoticeRunning = false
  Pausing = false
  /** The queue of notices; the first is on screen. */
  NoticeList: Notice[] = []

  /** The player's own news shows immediately; an interrupted notice restarts afterwards. */
  NoticeByNoticeData(notice: Notice): void {
    if (notice.Text.length > LONGEST_NOTICE) return
    const isOwn = notice.fromPlayerInfo === String(DATA.UserData.UID)
    if (isOwn) this.NoticeList.unshift(notice)
    else this.NoticeList.push(notice)
    if (!this.Pausing && (isOwn || !this.NoticeRunning)) this.StartOneNotice()
  }

  StartOneNotice(): void {
    stopAllActions(this.LabText.node)
    const [notice] = this.NoticeList
    this.BaseNode.active = notice !== undefined
    this.NoticeRunning = notice !== undefined
    if (!notice) return
    this.LabText.text = notice.Text
    this.ResetPosition()
    runAction(
      this.LabText.node,
      sequence(
        delay(NOTICE_PAUSE),
        this.cpnCallFunc(() => this.StartAnime()),
      ),
    )
    if (notice.NoticeType === ACTIVITY_VALENTIVE) EVENT.emit(EventId.PlayValentineAnim, notice)
  }

  StartAnime(): void {
    const { node } = this.LabText
    const way = { x: -screen.design.width - node.width, y: 0 }
    const seconds = Math.min(Math.max(node.width / SPEED, SHORTEST), LONGEST)
    const pass = sequence(moveBy(seconds, way), place({ x: START, y: node.y }))
    const finish = this.cpnCallFunc(() => this.NoticeAnimeFinish())
    runAction(node, sequence(repeat(Math.max(1, this.NoticeList[0]!.Times), pass), finish))
  }

  ResetPosition(): void {
    this.LabText.node.x = START
  }

  NoticeAnimeFinish(): void {
    this.NoticeRunning = false
    this.NoticeList.shift()
    this.StartOneNotice()
  }

  onPause(): void {
    this.Pausing = true
    if (this.NoticeList.length === 0) return
    this.ResetPosition()
    stopAllActions(this.LabText.node)
    this.BaseNode.active = false
  }

  onHeroNoticeOver(): void {
    this.Pausing = false
    if (this.NoticeList.length > 0) this.StartOneNotice()
  }
}
