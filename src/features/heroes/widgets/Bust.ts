import { instantiate } from '@/engine'
import { ComponentBase } from '@/framework/component'
import { LoadManager } from '@/ui'

/** Holds a hero's bust as its only child. */
export class Bust extends ComponentBase {
  private wanted = ''

  /** Loads only a bust that isn't shown yet. Of several loads under way the last one asked for wins. */
  show(name: string): void {
    if (name === this.wanted) return
    this.wanted = name
    LoadManager.loadPrefab(
      `ko_prefab/hero/bust/${name}`,
      (_, prefab) => {
        if (name !== this.wanted) return
        if (!prefab) return void (this.wanted = '')
        this.node.destroyChildren()
        this.node.addChild(instantiate(prefab))
      },
      this,
    )
  }
}
