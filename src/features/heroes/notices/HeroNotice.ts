import type { GameDefine } from '@/core/const'
import { DATA } from '@/data'
import {
  type Animation,
  delay,
  escapeRichText,
  type Node,
  type RichText,
  runAction,
  sequence,
  stopAllActions,
} from '@/engine'
import { ComponentBase } from '@/framework/component'
import { EVENT } from '@/framework/events'
import { LONGEST_NOTICE, NOTICE_PAUSE } from '@/ui/notices'
import { heroText } from './heroText'

type Notice = GameDefine.HeroNoticeData

const SECONDS = 6

/** The banner for legendary heroes that players have won. The news wait until all of them have shown. */
export class HeroNotice extends ComponentBase {
  LabText!: RichText
  BaseNode!: Node
  /** How the banner comes in. */
  AniNode!: Animation
  NoticeRunning = false
  /** The first is the one that shows. */
  NoticeList: Notice[] = []

  /** The player's own hero comes at once; the banner that he interrupts shows again. */
  NoticeByNoticeData(notice: Notice): void {
    if (notice.Text.length > LONGEST_NOTICE) return
    EVENT.emit('systemNoticePause')
    const isOwn = notice.playerUid === String(DATA.UserData.UID)
    if (isOwn) this.NoticeList.unshift(notice)
    else this.NoticeList.push(notice)
    if (isOwn || !this.NoticeRunning) this.StartOneNotice()
  }

  StartOneNotice(): void {
    stopAllActions(this.node)
    this.NoticeRunning = this.NoticeList.length > 0
    if (this.NoticeRunning)
      runAction(
        this.node,
        sequence(
          delay(NOTICE_PAUSE),
          this.cpnCallFunc(() => this.StartAnime()),
        ),
      )
    else {
      this.BaseNode.active = false
      EVENT.emit('heroNoticeOver')
    }
  }

  StartAnime(): void {
    const [notice] = this.NoticeList
    const player = `<color=#00f3ff>${escapeRichText(notice!.userName)}</c>`
    this.BaseNode.active = true
    this.LabText.text = heroText(notice!, player, '<color=#ffb500>SSR</c>')
    this.AniNode.play()
    runAction(
      this.node,
      sequence(
        delay(SECONDS),
        this.cpnCallFunc(() => this.NoticeAnimeFinish()),
      ),
    )
  }

  NoticeAnimeFinish(): void {
    this.NoticeRunning = false
    this.NoticeList.shift()
    this.StartOneNotice()
  }
}
