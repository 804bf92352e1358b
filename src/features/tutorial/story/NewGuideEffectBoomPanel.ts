import { EventId } from '@/core/const'
import { SOUND } from '@/core/sound'
import type { Animation } from '@/engine'
import { EVENT } from '@/framework/events'
import { UI } from '@/ui'
import { GuideData } from '../progress/GuideData'
import { SceneEffect, type StoryScene } from '../progress/scenes'
import { reportTutorial } from '../report'
import { StoryPanel } from './StoryPanel'

/** Seconds from the start of the countdown to the blast. */
export const BLAST_AT = 3.15
/** Over the city backdrop, under the main screen. */
const DEPTH = -99

/** The enemy's countdown and rust bomb. Its smoke stays until a later scene closes the panel. */
export class NewGuideEffectBoomPanel extends StoryPanel {
  bombAni!: Animation

  override cpnLoad(): void {
    this.node.zIndex = DEPTH
  }

  override onShow(para: [scene?: StoryScene]): void {
    super.onShow(para)
    const [scene] = para
    if (scene) {
      reportTutorial(scene.open_bi)
      this.cpnScheduleOnce(this, () => blast(scene), BLAST_AT)
      this.bombAni.once('finished', () => goOn(scene))
    }
    EVENT.emit(EventId.NewGuideShakeCity)
  }
}

function blast({ close_bi, open_bi2 }: StoryScene) {
  SOUND.playClip('sound/tower_death')
  reportTutorial(close_bi)
  reportTutorial(open_bi2)
}

function goOn({ id, param, close_bi2 }: StoryScene) {
  const tutorial = GuideData.getInst()
  reportTutorial(close_bi2)
  tutorial.setNewGuideSubStep(id)
  if (param === SceneEffect.Explosion) UI.CloseUI('NewguideCity', false)
  tutorial.map?.doNextNewGuideStep()
}
