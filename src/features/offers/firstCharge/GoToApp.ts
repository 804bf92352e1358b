import { BaseUI } from '@/ui'

/** Invites a player of the mini-game to the app. No edition opens it at present. */
export class GoToApp extends BaseUI {
  // Without the base's hooks the back key doesn't close it.
  override cpnEnable(): void {}
  override cpnDisable(): void {}
}
