import { BaseUI } from './BaseUI'

/**
 * For panels that announce something, mostly as a scene that plays when they open: a reward, a victory, a new hero.
 * They don't show the player's state, so nothing changes in them when the store is filled anew.
 */
export class AnnouncingUI extends BaseUI {
  override renew(): void {}
}
