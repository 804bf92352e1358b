import { SceneManager, type SceneName } from '@/boot/scenes'
import type { GameDefine } from '@/core/const'
import { GameTools } from '@/core/tools'
import { DATA } from '@/data'
import { serviceInUse } from '@/framework/service'

/** When an entry of the main screen shows. All conditions that are given must hold. */
export interface Gate {
  /** Without it: on the island and on the world map. */
  scene?: SceneName
  /** The lowest player level. */
  level?: number | (() => number)
  /** A switch of the server. */
  switch?: GameDefine.FunctionKey
  hiddenInTutorial?: true
  /** Each step of the tutorial clears it away. A refresh in between, such as for new experience, brings it back. */
  clearedInTutorial?: true
  /**
   * What the player has chosen in the settings. When the main screen starts and when a setting changes, this alone
   * decides; the next refresh heeds the other conditions again.
   */
  setting?: () => boolean
  when?: () => boolean
}

export const isAt = (scene: SceneName): boolean => SceneManager.Instance()?.CurSceneName === scene

/** The level that a row of `data_config` names; `otherwise` when the row is missing. */
export const levelFromSetting =
  (id: number, otherwise = Infinity) =>
  (): number => {
    const level = GameTools.getDataConfigData(id)
    return level === '' ? otherwise : Number(level)
  }

export const levelOf = ({ level = 0 }: Gate): number => (typeof level === 'number' ? level : level())

export function isOpen(gate: Gate): boolean {
  const { scene, switch: key, hiddenInTutorial, setting, when } = gate
  const { UserData } = DATA
  if (scene && !isAt(scene)) return false
  if (UserData.Level < levelOf(gate)) return false
  if (key && !UserData.FunctionOn(key)) return false
  if (hiddenInTutorial && serviceInUse('tutorial')?.IsInGuide) return false
  if (setting && !setting()) return false
  return when?.() ?? true
}
