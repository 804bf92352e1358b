import type { Label } from '@/engine'
import { ComponentBase } from '@/framework/component'

/** What a content knows of the frame around it. */
export interface DialogFrame {
  readonly dfcTitle: Label
}

/** The inside of a panel that is shown in one of the standard frames. */
export class DialogContentComponent extends ComponentBase {
  /** Set before each `onShow`. */
  ownerDialogFrame!: DialogFrame
  /** Paths of prefabs that the frame loads once the content is shown. */
  needResources?: readonly string[]

  /** Each time the panel opens, with the arguments that it was opened with; builds the view from them anew. */
  onShow(_param: readonly any[]): void {}
  /** As the `renew` of a panel. Without it, `onShow` runs again, and what the player has chosen stays. */
  renew?(): void
  onResourceLoadProgress(): void {}
  onResourceLoadCompleted(): void {}
}
