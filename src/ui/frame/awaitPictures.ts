import {
  call,
  delay,
  fadeTo,
  instantiate,
  type Node,
  OutOfSight,
  type Prefab,
  runAction,
  Sprite,
  sequence,
  stopAllActions,
} from '@/engine'

/** Seconds after which contents show without their pictures. */
const PATIENCE = 1
const FADE = 0.15
/** Invisible; at 0 a node would count as hidden. */
const FAINT = 1

/**
 * Call it when a window's contents, or a page that it has loaded later, have been filled. While their pictures are on
 * their way, they are invisible and take no taps: captions without their cards and prices without their buttons would
 * float in the air. `shown` is called once they show.
 */
export function awaitPictures(content: Node, shown?: () => void): void {
  stopAllActions(content)
  content.getComponent(OutOfSight)?.destroy()
  content.opacity = 255
  const missing = new Set(
    content.getComponentsInChildren(Sprite).flatMap(({ node, spriteFrame }) => {
      const texture = spriteFrame?.texture
      return texture && !texture.loaded && node.activeInHierarchy ? texture : []
    }),
  )
  if (missing.size === 0) return shown?.()
  content.opacity = FAINT
  const unseen = content.addComponent(OutOfSight)
  const show = () => {
    if (!unseen.isValid) return
    unseen.destroy()
    stopAllActions(content)
    runAction(content, fadeTo(FADE, 255))
    shown?.()
  }
  runAction(content, sequence(delay(PATIENCE), call(show)))
  for (const texture of missing)
    texture.want(() => {
      missing.delete(texture)
      if (missing.size === 0) show()
    })
}

/** Puts a page that has loaded after its panel into its place. */
export function addPage(holder: Node, page: Prefab): void {
  holder.addChild(instantiate(page))
  awaitPictures(holder)
}
