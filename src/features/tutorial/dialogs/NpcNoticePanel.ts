import { LOCAL } from '@/core/local'
import { TABLE } from '@/core/table'
import { GameTools } from '@/core/tools'
import {
  Animation,
  BACK_KEY,
  backOut,
  call,
  delay,
  type Label,
  moveBy,
  type Node,
  runAction,
  type Skeleton,
  sequence,
} from '@/engine'
import { EVENT } from '@/framework/events'
import { AnnouncingUI } from '@/ui/base'
import { GuideData } from '../progress/GuideData'
import { reportTutorial } from '../report'
import { type DialogLine, follow, SECOND_PART } from './lines'

/** Who speaks, by the line's type. */
const ENEMY = 1
const HERO = 3
const ADVISER = [0, 2, 4]
/** The adviser's warning that the player will have to fight. */
const THREAT = 5
/** Pixels and seconds of a speaker's way to his place, and seconds until a tap counts. */
const ENTRANCE = { way: 300, time: 0.3, pause: 1 }

/** Somebody of the tutorial says a line. The next tap leads on. */
export class NpcNoticePanel extends AnnouncingUI {
  /** Takes the taps. */
  backNode!: Node
  centerNode!: Node
  rightNode!: Node
  context2Label!: Label
  context3Label!: Label
  rightName!: Label
  npcAniNode!: Skeleton
  enemyAniNode!: Skeleton
  heroNode!: Node
  private _cid = -1
  private _playEnd = false
  private _areaId = 0

  override cpnEnable(): void {
    super.cpnEnable()
    this._playEnd = false
    this.backNode.on('touch-end', this.CloseUI, this)
  }

  override cpnDisable(): void {
    super.cpnDisable()
    this.backNode.off('touch-end', this.CloseUI, this)
  }

  /** The back key must not skip what follows the line. */
  override onKeyDown({ key }: { key: string }): void {
    if (key === BACK_KEY) this.CloseUI()
  }

  /** Without a line it takes the next one that `GuideData.say` has queued. */
  override onShow(para: [line?: DialogLine]): void {
    super.onShow(para)
    GameTools.initABTestNpc(this.npcAniNode)
    // The adviser can't also peek in from the side.
    EVENT.emit('HideNpcTipNode')
    const tutorial = GuideData.getInst()
    const line = para[0] ?? tutorial.takeLine()
    this.updateData(line)
    if (line?.id !== THREAT) return
    const { map } = tutorial
    const button = map?.getUnLockArea(true)
    if (button) map!.MoveMapToItemCenter(button)
  }

  /** Nobody has anything to say: then the panel must not stay in the player's way. */
  updateData(line: DialogLine | undefined, enters = true): void {
    const { centerNode, rightNode, heroNode, npcAniNode } = this
    if (!line || ![ENEMY, HERO, ...ADVISER].includes(line.type)) return this.close()
    const { id, type, txt, areaId, bi_point } = line
    this._cid = id
    this._areaId = areaId ?? this._areaId
    const isEnemy = type === ENEMY
    const isHero = type === HERO
    centerNode.active = isEnemy
    rightNode.active = !isEnemy
    heroNode.active = isHero
    npcAniNode.node.active = !isHero
    this.rightName.text = LOCAL.getText(isHero ? 'hero_name101' : 'guide_10001')
    const label = isEnemy ? this.context2Label : this.context3Label
    label.text = LOCAL.getText(txt)
    label.node.parent?.getComponent(Animation)?.play(isEnemy ? 'dialog' : 'dialog2')
    this._playEnd = !enters
    if (enters) this.enter(isEnemy ? this.enemyAniNode.node : isHero ? heroNode : npcAniNode.node)
    reportTutorial(bi_point)
    GuideData.getInst().setNewGuideSubStepByDialogId(id)
  }

  private enter(speaker: Node) {
    const { way, time, pause } = ENTRANCE
    if (speaker === this.npcAniNode.node) this.npcAniNode.setAnimation(1, 'jingli', true)
    speaker.x -= way
    runAction(
      speaker,
      sequence(
        moveBy(time, { x: way, y: 0 }).easing(backOut),
        call(this.NpcActionFinish, this),
        delay(pause),
        call(this.EnemyActFinish, this),
      ),
    )
  }

  NpcActionFinish(): void {
    this.npcAniNode.setAnimation(1, 'idle', true)
  }

  EnemyActFinish(): void {
    this._playEnd = true
  }

  CloseUI(): void {
    if (!this._playEnd) return
    const heard = this._cid
    const second = SECOND_PART[heard]
    const line = second && TABLE.getTableDataById('dialog', second)
    if (line) this.updateData(line, false)
    else this.close()
    // Without its second part a line still leads to what would have followed it.
    follow(line ? heard : (second ?? heard), this._areaId)
    const tutorial = GuideData.getInst()
    tutorial.checkWillNextNewGuideStep(this._cid)
    tutorial.resumeDialogs()
  }
}
