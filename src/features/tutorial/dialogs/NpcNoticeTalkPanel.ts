import { LOCAL } from '@/core/local'
import { SOUND } from '@/core/sound'
import { GameTools } from '@/core/tools'
import { DATA } from '@/data'
import { type Node, point, type RichText, toLocal, toWorld } from '@/engine'
import { EVENT } from '@/framework/events'
import { findService } from '@/framework/service'
import { AnnouncingUI } from '@/ui/base'
import { GuideData } from '../progress/GuideData'

/** After advice that is closed within `seconds`, all further advice comes `delay` seconds later. */
const AT_ONCE = { seconds: 2, delay: 2 }
/** Above this level that holds for any advice. */
const EXPERIENCED = { level: 5, delay: 20 }

/** The tip of the bubble, from the middle of the adviser's place on the main screen (`NpcTipItem`). */
const TIP = point(-76, 0)

/** The adviser has a piece of advice. */
export class NpcNoticeTalkPanel extends AnnouncingUI {
  /** Takes the taps. */
  backNode!: Node
  /** The origin is the tip of the bubble. */
  adviceNode!: Node
  msgLabel!: RichText
  private _startT = 0

  override cpnEnable(): void {
    super.cpnEnable()
    this.backNode.on('touch-end', this.close, this)
  }

  override cpnDisable(): void {
    super.cpnDisable()
    this.backNode.off('touch-end', this.close, this)
  }

  override onShow(para: []): void {
    super.onShow(para)
    const tutorial = GuideData.getInst()
    const advice = tutorial.getRandMsg()
    this.msgLabel.text = LOCAL.getText(advice)
    const adviser = findService('mainUI')?.findEntry('npcTipNode')
    if (adviser) {
      // The panel itself is still growing. On tablets it ends smaller than the main screen, where she stands.
      const { x, y } = toLocal(this.node.parent!, toWorld(adviser, TIP))
      const scale = GameTools.tabletScale()
      this.adviceNode.setPosition(x / scale, y / scale)
    }
    if (tutorial.isFuncTipOpen()) SOUND.playClip(`sound/${advice}`)
    this._startT = DATA.ServerFloatTime
  }

  override close(): void {
    const tutorial = GuideData.getInst()
    EVENT.emit('HideNpcTipNode')
    super.close()
    if (DATA.ServerFloatTime - this._startT <= AT_ONCE.seconds) tutorial.NpcSpaceTime += AT_ONCE.delay
    if (DATA.UserData.Level > EXPERIENCED.level) tutorial.NpcSpaceTime += EXPERIENCED.delay
  }
}
