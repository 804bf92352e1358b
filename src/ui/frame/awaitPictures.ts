import {
  delay,
  fadeTo,
  instantiate,
  type Node,
  type Prefab,
  runAction,
  Sprite,
  sequence,
  stopAllActions,
} from '@/engine'

/** Seconds after which contents show without their pictures. */
const PATIENCE = 1
const FADE = 0.15
/** Invisible; at 0 a node would count as hidden, and its buttons would get no taps. */
const FAINT = 1

/**
 * Call it when a window's contents, or a page that it has loaded later, have been filled. While their pictures are on
 * their way, they are invisible: captions without their cards and prices without their buttons would float in the air.
 */
export function awaitPictures(content: Node): void {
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

/** Puts a page that has loaded after its panel into its place. */
export function addPage(holder: Node, page: Prefab): void {
  holder.addChild(instantiate(page))
  awaitPictures(holder)
}
