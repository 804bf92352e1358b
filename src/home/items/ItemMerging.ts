import { fadeTo, runAction, stopAllActions } from '@/engine'
import type { BaseItem } from './BaseItem'

const FADE = 0.5

/** What an item shows before, while and after it merges or changes places with another. */
export class ItemMerging {
  /** The row of this level, and of the next one if there is one. */
  _curLevelConfigData: object | null = null
  _nextLevelConfigData: object | null = null
  nextLevelPrefabName = ''

  /** A dragged item is not seen while it lies on its equal. */
  setSelfShow(this: BaseItem, isShow: boolean): void {
    if (isShow) {
      stopAllActions(this.node)
      this.node.opacity = 255
      this.SelectEnable = true
    } else if (this.SelectEnable) runAction(this.node, fadeTo(FADE, 0))
  }

  /** The item that it could change places with steps aside, or back. */
  onShowCoincideAni(_show: boolean): void {}
  hideCanMergeAni(): void {}
  stopWillMerge(): void {}
}
