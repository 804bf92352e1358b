import { BACK_KEY, type Node } from '@/engine'
import { AnnouncingUI } from '@/ui/base'
import { GuideData } from '../progress/GuideData'
import type { SceneOfLine } from '../progress/scenes'
import { reportTutorial } from '../report'

/** A panel of the opening story. The back key doesn't close it, because nothing would play the next scene. */
export abstract class StoryPanel extends AnnouncingUI {
  override cpnLoad(): void {}

  override onKeyDown(_: { key: string }): void {}
}

/** A page of the story that one tap, or the back key, turns. */
export abstract class StoryPage extends StoryPanel {
  /** Takes the taps. */
  nodeBg!: Node
  protected scene: SceneOfLine = {}
  private isTurned = false

  override cpnLoad(): void {
    this.cpnNodeOn(this.nodeBg, 'touch-end', this.turn, this)
  }

  override onKeyDown({ key }: { key: string }): void {
    if (key === BACK_KEY) this.turn()
  }

  protected abstract leave(): void

  private turn() {
    if (this.isTurned) return
    this.isTurned = true
    const { id, close_bi } = this.scene
    const tutorial = GuideData.getInst()
    this.leave()
    reportTutorial(close_bi)
    if (id) tutorial.setNewGuideSubStep(id)
    tutorial.map?.doNextNewGuideStep()
  }
}
