import { EventId } from '@/core/const'
import { loadScene, preloadScene } from '@/engine'
import { ComponentBase } from '@/framework/component'
import { EVENT } from '@/framework/events'
import { replaceService, serviceInUse } from '@/framework/service'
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
    /** There as soon as the canvas of the panels is. */
    scenes: SceneManager
  }
}

type Step = () => void
type LoadError = ((error: Error) => void) | null
/** Gets the step that uncovers the new scene, and calls it when the scene is fit to be seen. */
type Loaded = ((finish: Step) => void) | null
/** Work under the closed clouds; the load begins when it calls on. */
type Preparation = ((next: Step) => void) | null

/** Changes the scene behind clouds. It stands on the canvas that outlives all scenes. */
export class SceneManager extends ComponentBase {
  private static inst: SceneManager | null = null

  /** The scene whose load was last begun. */
  curSceneName: string = SceneName.LOGIN
  private requested: string = SceneName.LOGIN
  private sceneSwitchAnim: SceneSwitchAnim | null = null

  /** None until the canvas is there. */
  static Instance(): SceneManager | null {
    return SceneManager.inst
  }

  override cpnLoad(): void {
    SceneManager.inst = this
    replaceService('scenes', this)
    this.sceneSwitchAnim = this.getComponent(SceneSwitchAnim)
  }

  override cpnDestroy(): void {
    if (SceneManager.inst === this) SceneManager.inst = null
  }

  /** Where the player is, or is about to be: it changes before the old scene has gone. */
  get CurSceneName(): string {
    return this.requested
  }

  /** From the first cloud to the last. */
  get isSwitching(): boolean {
    return this.sceneSwitchAnim?.isCovered ?? false
  }

  /** The scene that was already asked for is loaded anew, as it is: no clouds, no preparation, panels stay. */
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

  /** After an error the screen stays covered: whoever asked for the scene asks again. */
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

  /** Uncovers the scene. It may be called on its own. */
  readonly loadSceneEnd = (): void => {
    const manager = SceneManager.inst
    if (!manager) return
    const { curSceneName } = manager
    // Shows in the browser's timeline, and to those who measure.
    performance.mark(`scene ${curSceneName}`)
    manager.sceneSwitchAnim?.Open(() => {}, manager, curSceneName)
    EVENT.emit(EventId.CHANGE_SCENE, { name: curSceneName })
    EVENT.emit(EventId.SceneOpen, curSceneName)
  }
}
