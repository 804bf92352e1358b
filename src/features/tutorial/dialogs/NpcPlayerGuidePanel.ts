import { BACK_KEY, call, delay, fadeTo, type Node, runAction, type Sprite, sequence } from '@/engine'
import { service } from '@/framework/service'
import { AnnouncingUI } from '@/ui/base'
import { GuideData } from '../progress/GuideData'

/** Seconds for a look at the news. */
const READING = 2

/** The news of the day: the island needs somebody. Stands over the island while it loads. */
export class NpcPlayerGuidePanel extends AnnouncingUI {
  /** Takes the taps. */
  backNode!: Node
  btnNode!: Node
  mainBg!: Sprite
  shadowNode!: Node

  override cpnEnable(): void {
    super.cpnEnable()
    this.backNode.on('touch-end', this.onPlayAni, this)
  }

  override cpnDisable(): void {
    super.cpnDisable()
    this.backNode.off('touch-end', this.onPlayAni, this)
  }

  /** The back key must not skip what comes next. */
  override onKeyDown({ key }: { key: string }): void {
    if (key === BACK_KEY) this.onPlayAni()
  }

  override onShow(para: []): void {
    super.onShow(para)
    service('analytics').PostUserGuide({ guideid: '7001' })
    this.btnNode.active = false
    this.mainBg.gray = true
    this.shadowNode.opacity = 0
    this.cpnScheduleOnce(this, () => (this.btnNode.active = true), READING)
  }

  /** The picture comes to life. */
  onPlayAni(): void {
    if (!this.btnNode.active) return
    this.btnNode.active = false
    runAction(
      this.shadowNode,
      sequence(
        fadeTo(0.1, 180),
        call(() => (this.mainBg.gray = false)),
        fadeTo(1.3, 0),
        delay(1.5),
        call(this.leave, this),
      ),
    )
  }

  /** Not before there is an island behind the news. */
  private leave() {
    const { map } = GuideData.getInst()
    if (!map) return this.cpnScheduleOnce(this, this.leave, 0.1)
    this.close()
    if (map.ifSceneOpened()) map.doPlayerGuideLeftThings()
    else map.needPlayerGuideLeftThings()
  }
}
