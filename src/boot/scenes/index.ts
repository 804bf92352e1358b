export { SceneManager } from './SceneManager'
export { SceneName } from './SceneName'
export { SceneSwitchAnim } from './SceneSwitchAnim'
