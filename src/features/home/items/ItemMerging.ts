import { GameConst } from '@/core/const'
import { LOCAL, withLevel } from '@/core/local'
import { fadeTo, instantiate, Label, type Node, runAction, stopAllActions } from '@/engine'
import type { BaseItem, ItemRow } from './BaseItem'
import { aboveOf } from './places'
import { withPrefab } from './withPrefab'

const { DRAG_MERGE_ZINDEX_OFFSET } = GameConst
const FADE = 0.5

/** Previews the merge result on the item that lies under the dragged one. */
export class ItemMerging {
  /** The table rows of the item's level and of the next level, if any. */
  _curLevelConfigData: ItemRow | null = null
  _nextLevelConfigData: ItemRow | null = null
  /** The path of the next level's figure. */
  nextLevelPrefabName = ''
  private nextLevelPrefabNameCache = ''

  private mergePreview: Node | null = null

  dragMergeIntersect(this: BaseItem, isEnter: boolean): void {
    this.setNextLevelPrefabShow(isEnter)
    this.dragMergeTransformZIndex(isEnter)
  }

  setNextLevelPrefabShow(this: BaseItem, isShow: boolean): void {
    const preview = this.InitMergeNode()
    if (!preview) return
    if (isShow) {
      this.UpdateMergePrefab()
      this.InitMergeSucEffect()
    }
    preview.active = isShow
  }

  /** Creates the merge preview, with a sign on which buildings show what the merge improves. */
  InitMergeNode(this: BaseItem): Node | null {
    if (this.mergePreview) return this.mergePreview
    const preview = this.NodeByKey('ItemMergeNode')
    for (const name of ['light', 'nextLevelPrefabNode']) {
      const node = preview?.find(name)
      if (node) node.position = this._modelOriganPos
    }
    const sign = preview?.find('mergeUINode')
    if (sign) sign.position = aboveOf(this)
    this.mergePreview = preview
    return preview
  }

  UpdateMergePrefab(this: BaseItem): void {
    const { _nextLevelConfigData: row, nextLevelPrefabName: path } = this
    const holder = this.mergePreview?.find('nextLevelPrefabNode')
    if (!row || !holder || path === this.nextLevelPrefabNameCache) return
    this.nextLevelPrefabNameCache = path
    const label = this.mergePreview?.find('mergeUINode/mergeNextLevelNode/labelNode')?.getComponent(Label)
    if (label) label.text = withLevel(LOCAL.getText(row.name), row.level)
    withPrefab(path, this, prefab => {
      if (path !== this.nextLevelPrefabNameCache) return
      holder.destroyChildren()
      holder.addChild(instantiate(prefab))
    })
  }

  /** Raises the item above its neighbours while it shows the preview. */
  dragMergeTransformZIndex(this: BaseItem, isTobeMerge: boolean): void {
    const { node } = this
    if (isTobeMerge === node.zIndex < DRAG_MERGE_ZINDEX_OFFSET)
      node.zIndex += isTobeMerge ? DRAG_MERGE_ZINDEX_OFFSET : -DRAG_MERGE_ZINDEX_OFFSET
  }

  /** Shows or hides the dragged item, which is hidden while it is over a merge partner. */
  setSelfShow(this: BaseItem, isShow: boolean): void {
    if (isShow) {
      stopAllActions(this.node)
      this.node.opacity = 255
      this.SelectEnable = true
    } else if (this.SelectEnable) runAction(this.node, fadeTo(FADE, 0))
  }
}
