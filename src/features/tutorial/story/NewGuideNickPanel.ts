/*
 * Shows the intro text beside a figure that plays `ready` once and then loops `idle`; a tap or the
 * back key, handled in `StoryPage`, stores the scene's id and asks the map for the next scene.
 */
import { LOCAL } from '@/core/local'
import type { RichText, Skeleton } from '@/engine'
import type { StoryScene } from '../progress/scenes'
import { reportTutorial } from '../report'
import { StoryPage } from './StoryPanel'

/** The story's first page: the player meets his own character. */
export class NewGuideNickPanel extends StoryPage {
  spAnimation!: Skeleton
  npcChatContent!: RichText

  override onShow(para: [scene: StoryScene]): void {
    super.onShow(para)
    const [scene] = para
    const { spAnimation: figure } = this
    // `turn` reads the id and `close_bi` from this field; left empty, leaving the page would save
    // no progress.
    this.scene = scene
    reportTutorial(scene.open_bi)
    this.npcChatContent.text = LOCAL.getText(scene.txt ?? '')
    figure.setAnimation(1, 'ready')
    figure.completeListener = name => {
      if (name !== 'ready') return
      figure.completeListener = null
      figure.setAnimation(1, 'idle', true)
    }
  }

  protected leave(): void {
    this.close()
  }
}
