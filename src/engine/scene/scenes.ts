import { assets } from '../assets/Assets'
import type { Loaded } from '../assets/answer'
import { Prefab } from '../prefab/Prefab'
import { Scene } from './Scene'
import { stage } from './stage'

let wanted = 0

/** Fetches the scene `assets/scenes/<name>.tsx`, so that its start takes no time. */
export function preloadScene(name: string, callback: (error: Error | null) => void): void {
  assets.load(`scenes/${name}`, Prefab, error => callback(error))
}

/**
 * Starts a scene, also anew the one that runs, also while the director is paused. Calls back when it has taken
 * over, or with the error. Of several starts under way the last one counts.
 */
export function loadScene(name: string, callback?: Loaded<Scene>): void {
  const number = ++wanted
  assets.load(`scenes/${name}`, Prefab, (error, prefab) => {
    if (!prefab) return callback?.(error, null)
    if (number !== wanted) return callback?.(new Error(`Scene "${name}" gave way to a later one`), null)
    const scene = prefab.instantiate()
    if (!(scene instanceof Scene)) return callback?.(new Error(`"${name}" is no scene`), null)
    scene.name = name
    stage.run(scene)
    return callback?.(null, scene)
  })
}
