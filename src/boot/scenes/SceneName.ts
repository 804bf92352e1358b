/** The scenes by the names of their files in `assets/scenes/`. */
export const SceneName = {
  LOGIN: 'Login',
  HOME: 'Home',
  BATTLE: 'Battle',
  BATTLEEDITOR: 'BattleEditor',
  WORLD: 'WorldMap',
  /** Another player's island. */
  HOMEOTHER: 'HomeOther',
} as const
export type SceneName = (typeof SceneName)[keyof typeof SceneName]
