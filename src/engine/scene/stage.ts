import { Emitter } from '../events/Emitter'
import { bury } from '../node/destruction'
import { activate } from '../node/lifecycle'
import type { Node } from '../node/Node'
import type { Scene } from './Scene'
import { screen } from './screen'

/** Holds the running scene and the nodes that outlive it. Emits 'scene-changed' when a scene has taken over. */
class Stage extends Emitter {
  scene: Scene | null = null
  private readonly persistent = new Set<Node>()

  constructor() {
    super()
    screen.on('resize', () => this.scene?.setSize(screen.visible.width, screen.visible.height))
  }

  /**
   * The old scene's hooks finish before the new scene's first one runs. Persistent nodes move over without any hook.
   */
  run(scene: Scene): void {
    const old = this.scene
    const kept = old ? old.children.filter(child => this.persistent.has(child)) : []
    for (const node of kept) node.moveQuietly(null)
    old?.destroy()
    bury()
    this.scene = scene
    for (const node of kept) node.moveQuietly(scene)
    activate(scene)
    this.emit('scene-changed', scene)
  }

  /** Marks a direct child of the scene's root to pass on to the next scenes. */
  keep(node: Node): void {
    this.persistent.add(node)
  }

  release(node: Node): void {
    this.persistent.delete(node)
  }

  isKept(node: Node): boolean {
    return this.persistent.has(node)
  }
}

export const stage = new Stage()
