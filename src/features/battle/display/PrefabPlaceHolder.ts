import { FWSAssertCaches, LocalAssertLoader } from '@/display/assets'
import { instantiate, type Node, Prefab, worldBox } from '@/engine'
import { ComponentBase } from '@/framework/component'
import { X } from '@/framework/errors'
import { EffectPlay } from '@/ui/effects'
import type { InstancePool } from './InstancePool'

/**
 * Fills its node with an instance of a prefab whenever it is enabled: at once from the prefab cache, else after a
 * load. The owner can attach and place the node without waiting.
 */
export class PrefabPlaceHolder<Tag = unknown> extends ComponentBase {
  prefabPath = ''
  /** The node takes the size of its instance. */
  needCalcBound = false
  inScene = false
  instantiateCallback: ((instance: Node) => void) | null = null
  /** Removes this component when the instance's effect has ended, so that it doesn't play again. */
  effectPlayEndAutoDestory = false
  effectPlayEndCallbackHandler: (() => void) | null = null
  effectPlayEndCallbackTarget: object | null = null
  /** Whatever the owner wants to keep with the node. */
  tagData: Tag | null = null
  /** Instances come from this pool and return to it. */
  pool: InstancePool | null = null
  private instance: Node | null = null

  get entityNode(): Node | null {
    return this.instance
  }

  override cpnEnable(): void {
    this.node.name = 'PrefabPlaceHolder'
    this.inScene = true
    this.clearSelf()
    this.loadPrefab()
  }

  override cpnDisable(): void {
    this.inScene = false
    if (!this.pool || !this.instance?.isValid) return
    this.pool.put(this.prefabPath, this.instance)
    this.clearSelf()
  }

  clearSelf(): void {
    this.instance = null
  }

  loadPrefab(): void {
    if (!this.prefabPath.trim()) return X.warn('PrefabPlaceHolder::loadPrefab() 样本路径为空')
    if (this.instantiatePrefab()) return
    const task = new LocalAssertLoader(this.prefabPath, Prefab)
    task.onCompleted = { handler: this.onTaskCompleted, target: this }
    task.onError = { handler: this.onTaskError, target: this }
    task.begin()
  }

  /** False when the prefab is not in the cache. */
  instantiatePrefab(): boolean {
    const prefab = FWSAssertCaches.PrefabCaches.get(this.prefabPath)
    if (!prefab) return false
    const instance = this.pool?.take(this.prefabPath) ?? instantiate(prefab)
    this.instance = instance
    this.node.destroyChildren()
    instance.active = true
    this.node.addChild(instance)
    if (this.needCalcBound) this.node.size = worldBox(instance)
    this.afterInstantiate()
    return true
  }

  afterInstantiate(): void {
    const { instance } = this
    if (!instance) return
    instance.setPosition(0, 0)
    this.instantiateCallback?.(instance)
    const effect = instance.getComponent(EffectPlay)
    if (!effect) return
    effect.callbackHandler = this.onEffectPayEnd
    effect.callbackTarget = this
  }

  verifySelf(needsScene = true): boolean {
    return this.isLive() && (this.inScene || !needsScene)
  }

  onTaskCompleted(): void {
    // A placeholder that was enabled twice during one load gets two completions.
    if (this.verifySelf() && !this.instance) this.instantiatePrefab()
  }

  /** The loader has logged the failure; the placeholder stays empty. */
  onTaskError(): void {}

  onEffectPayEnd(): void {
    this.effectPlayEndCallbackHandler?.call(this.effectPlayEndCallbackTarget)
    if (!this.effectPlayEndAutoDestory) return
    // A battle plays hundreds of pooled effects: their empty nodes would pile up.
    if (this.pool) this.node.destroy()
    else this.node.removeComponent(this)
  }
}
