import { GameDefine } from '@/core/const'
import { X } from '@/framework/errors'
import type { GuideData } from './GuideData'
import { SCENES, SceneKind, type StoryScene } from './scenes'

const FIRST_SCENE = 1

/** Finds the player's place in the opening story. The island's map plays the scenes. */
export class TutorialStory {
  private _newGuidePreProgresses: ReadonlyMap<number, StoryScene> | null = null

  /** Dialog ids are reused later in the game, so the story only reacts while this is true. */
  get isStoryPlaying(): boolean {
    const tutorial = this as unknown as GuideData
    return tutorial.GuideStep === GameDefine.GuideState.Hello && tutorial.playerNewGuide()
  }

  checkFillNewGuideProgresses(): ReadonlyMap<number, StoryScene> {
    this._newGuidePreProgresses ??= new Map(SCENES.map(scene => [scene.id, scene]))
    return this._newGuidePreProgresses
  }

  getNewGuideProgress(id: number): StoryScene | undefined {
    return this.checkFillNewGuideProgresses().get(id)
  }

  getNewGuideNextProgress(id: number): StoryScene | undefined {
    const scene = this.getNewGuideProgress(id)
    return scene && this.getNewGuideProgress(scene.next)
  }

  getNextNewGuideStep(this: GuideData): StoryScene | undefined {
    const reached = this.getNewGuideSubStep()
    return reached === 0 ? this.getNewGuideProgress(FIRST_SCENE) : this.getNewGuideNextProgress(reached)
  }

  /** Empty when no scene shows that dialog. */
  getNewGuideProgressIdByDialogId(dialogId: number): number | '' {
    return SCENES.find(({ t, param }) => t === SceneKind.Dialog && param === dialogId)?.id ?? ''
  }

  setNewGuideSubStepByDialogId(this: GuideData, dialogId: number): void {
    if (!this.isStoryPlaying) return
    const id = this.getNewGuideProgressIdByDialogId(dialogId)
    if (id === '') X.log(`dialog ${dialogId} is no scene of the opening story`)
    else this.setNewGuideSubStep(id)
  }

  checkWillNextNewGuideStep(this: GuideData, dialogId: number): void {
    if (this.getNewGuideProgressIdByDialogId(dialogId) !== '') this.map?.doNextNewGuideStep()
  }
}
