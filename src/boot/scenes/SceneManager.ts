import { EventId } from '@/core/const'
import { imageFiles, loadScene, preloadScene } from '@/engine'
import { ComponentBase } from '@/framework/component'
import { EVENT } from '@/framework/events'
import { provideInstance, serviceInUse } from '@/framework/service'
import { UIManagerLoaders } from '@/ui'
import { SceneName } from './SceneName'
import { SceneSwitchAnim } from './SceneSwitchAnim'

declare module '@/framework/events' {
  interface EventValues {
    CHANGE_SCENE: [scene: { name: string }]
    SceneOpen: [name: string]
  }
}

declare module '@/framework/service' {
  interface Services {
    /** Available once the panels' canvas exists. */
    scenes: SceneManager
  }
}

type Step = () => void
type LoadError = ((error: Error) => void) | null
/** Receives the step that uncovers the new scene, and calls it when the scene is ready to show. */
type Loaded = ((finish: Step) => void) | null
/** Work done while the clouds cover the screen; the load begins when it calls `next`. */
type Preparation = ((next: Step) => void) | null

/** Switches scenes behind a cloud transition. It lives on the persistent canvas. */
export class SceneManager extends ComponentBase {
  private static inst: SceneManager | null = null

  /** The scene whose load was last begun. */
  curSceneName: string = SceneName.LOGIN
  private requested: string = SceneName.LOGIN
  private sceneSwitchAnim: SceneSwitchAnim | null = null

  /** Null until the canvas exists. */
  static Instance(): SceneManager | null {
    return SceneManager.inst
  }

  override cpnLoad(): void {
    SceneManager.inst = this
    provideInstance('scenes', this)
    this.sceneSwitchAnim = this.getComponent(SceneSwitchAnim)
  }

  override cpnDestroy(): void {
    if (SceneManager.inst === this) SceneManager.inst = null
  }

  /** The current or requested scene; it changes before the old scene is unloaded. */
  get CurSceneName(): string {
    return this.requested
  }

  /** True for the whole cloud transition. */
  get isSwitching(): boolean {
    return this.sceneSwitchAnim?.isCovered ?? false
  }

  /** Switches to a scene. Requesting the current scene again reloads it without clouds or preparation; panels stay. */
  preloadScene(
    sceneName: string,
    loadErr: LoadError = null,
    onLoaded: Loaded = null,
    preThingsToDo: Preparation = null,
  ): void {
    const load = () => this.loadScene(sceneName, loadErr, onLoaded)
    if (sceneName === this.requested) return load()
    UIManagerLoaders.clear()
    serviceInUse('ui')?.CloseAllUI()
    this.requested = sceneName
    if (!this.sceneSwitchAnim) return load()
    this.sceneSwitchAnim.Close(() => (preThingsToDo ? preThingsToDo(load) : load()))
  }

  /** After an error the screen stays covered, and the caller must retry. */
  loadScene(sceneName: string, loadErr: LoadError = null, onLoaded: Loaded = null): void {
    this.curSceneName = sceneName
    const isWanted = () => this.isLive() && this.curSceneName === sceneName
    preloadScene(sceneName, error => {
      if (!isWanted()) return
      if (error) return loadErr?.(error)
      loadScene(sceneName, error => {
        if (!isWanted()) return
        if (error) return loadErr?.(error)
        if (onLoaded) onLoaded(this.loadSceneEnd)
        else this.loadSceneEnd()
      })
    })
  }

  /** Uncovers the scene. Safe to pass as an unbound callback. */
  readonly loadSceneEnd = (): void => {
    const manager = SceneManager.inst
    if (!manager) return
    const { curSceneName } = manager
    // The mark shows in the browser's timeline and is read by benchmarks.
    performance.mark(`scene ${curSceneName}`)
    imageFiles.fetchSpare()
    manager.sceneSwitchAnim?.Open(() => {}, manager, curSceneName)
    EVENT.emit(EventId.CHANGE_SCENE, { name: curSceneName })
    EVENT.emit(EventId.SceneOpen, curSceneName)
  }
}
