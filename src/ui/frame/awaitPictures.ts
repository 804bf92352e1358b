import { delay, fadeTo, type Node, runAction, Sprite, sequence, stopAllActions } from '@/engine'
import { StackedWindow } from './StackedWindow'

/** Seconds after which a window's contents show without their pictures. */
const PATIENCE = 1
const FADE = 0.15
/** Invisible; at 0 a node would count as hidden, and its buttons would get no taps. */
const FAINT = 1

/**
 * Call it when a panel shows. While pictures of its prefab are on their way, its contents are invisible: captions
 * without their cards and prices without their buttons would float in the air. The frame shows at once.
 */
export function awaitPictures(panel: Node): void {
  const content = panel.getComponent(StackedWindow)?.content
  if (!content) return
  stopAllActions(content)
  content.opacity = 255
  const missing = new Set(
    content.getComponentsInChildren(Sprite).flatMap(({ node, spriteFrame }) => {
      const texture = spriteFrame?.texture
      return texture && !texture.loaded && node.activeInHierarchy ? texture : []
    }),
  )
  if (missing.size === 0) return
  content.opacity = FAINT
  runAction(content, sequence(delay(PATIENCE), fadeTo(FADE, 255)))
  for (const texture of missing)
    texture.want(() => {
      missing.delete(texture)
      if (missing.size > 0 || !content.isValid || content.opacity !== FAINT) return
      stopAllActions(content)
      runAction(content, fadeTo(FADE, 255))
    })
}
