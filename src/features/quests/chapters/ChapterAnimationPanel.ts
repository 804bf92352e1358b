/*
 * Plays a chapter's banner once and then closes it. Given a record, `onShow` has `updateView` fill
 * in pictures and texts, set the cogs turning and start both slides. The right half's last step
 * calls `onClickcClose`, which acts only once.
 */
import { LOCAL } from '@/core/local'
import { TABLE } from '@/core/table'
import { GameTools } from '@/core/tools'
import {
  delay,
  type Label,
  moveTo,
  type Node,
  point,
  repeatForever,
  rotateBy,
  runAction,
  type Sprite,
  sequence,
} from '@/engine'
import { findService } from '@/framework/service'
import { BaseUI } from '@/ui/base'

/** Seconds. */
const [SLIDE, STAY, TURN] = [0.5, 1.5, 1.5]
/**
 * The halves pass each other: the left one leaves to x = 500, the right one to x = -500.
 */
const AWAY = 500

/** The banner of a new chapter: its two halves meet, stay a moment and move on. */
export class ChapterAnimationPanel extends BaseUI {
  /** The first turns against the others. */
  cogs!: Node[]
  leftImage!: Sprite
  rightImage!: Sprite
  titleLabel!: Label
  nameLabel!: Label

  private chapter = 0
  private isClosed = false

  override onShow(para: [record?: { chapter: number }]): void {
    super.onShow(para)
    if (para[0]) this.updateView(para[0].chapter)
  }

  private updateView(chapter: number) {
    this.chapter = chapter
    const row = TABLE.getTableDataById('chapter_task', chapter)
    // Without a row the pictures and texts stay as they are, but the banner still runs and closes.
    if (row) {
      GameTools.setSpriteFrame(row.chapter_text_art, this.leftImage)
      GameTools.setSpriteFrame(row.chapter_name_art, this.rightImage)
      this.titleLabel.text = LOCAL.getText(row.chapter_text)
      this.nameLabel.text = LOCAL.getText(row.chapter_name)
    }
    for (const [i, cog] of this.cogs.entries())
      runAction(cog, repeatForever(rotateBy(TURN, i === 0 ? -360 : 360)))
    const [left, right] = [this.leftImage.node, this.rightImage.node]
    // Slides to x = 0, waits and leaves at the same height: 0.5 + 1.5 + 0.5 = 2.5 seconds.
    const pass = ({ y }: Node, x: number) =>
      sequence(moveTo(SLIDE, point(0, y)), delay(STAY), moveTo(SLIDE, point(x, y)))
    runAction(left, pass(left, AWAY))
    runAction(
      right,
      sequence(
        pass(right, -AWAY),
        this.cpnCallFunc(() => this.onClickcClose()),
      ),
    )
  }

  onClickcClose(): void {
    // Closing early does not rule out a second call from the animation's end; without this check
    // the hint below could start twice.
    if (this.isClosed) return
    this.isClosed = true
    this.close()
    if (this.chapter === 1) findService('mainHints')?.playBuildBtnGuideAni()
  }
}
