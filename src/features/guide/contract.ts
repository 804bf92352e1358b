import type { RowOf } from '@/core/table'
import type { Node } from '@/engine'
import type { GuideData } from './GuideData'

declare module '@/framework/service' {
  interface Services {
    /** The state of the tutorial. */
    guideData: GuideData
    /** The opening story. Some of its scenes are dialogs: it hears of every line that shows, and of every tap on one. */
    story: {
      setNewGuideSubStepByDialogId(dialogId: number): void
      checkWillNextNewGuideStep(dialogId: number): void
    }
    /** The finger that leads from tap to tap. */
    taskGuide: {
      /** The step that it shows. */
      readonly CurrGuideData: RowOf<'guide_free'> | null
      /** The player can't do anything else now. */
      isForceGuide(): boolean
      ResetGuide(): void
      /** Watches the buttons below the node. */
      AddGuideDelegate(node: Node): void
      /** The quest that it leads to. */
      GuideTaskData: object | null
      /** What it looks for, such as a family of buildings; -1 while it rests. */
      TaskPara: number
      /** The player has tapped something: the finger goes on, or starts again. */
      CheckClickTarget(node: Node | null): void
      StartSpecialGuide(guideId: number, para?: number): void
    }
    /** The main screen points at its own buttons. */
    mainHints: { playBuildBtnGuideAni(): void }
  }
}
