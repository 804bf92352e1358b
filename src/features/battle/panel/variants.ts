import { BattleType } from '@/data/battle'

/** How the formation panel differs by battle type. */
export interface Variant {
  /** Which box of march tips it shows. */
  tips?: 'attack' | 'gather' | 'protect'
  showsMarchTime?: true
  /** The text ids of the fight button's two halves. */
  labels?: readonly [string, string]
  /** A beginner is asked before he takes on a much stronger enemy. */
  warnsWeak?: true
}

export const FIGHT = ['BattlePanel_1', 'BattlePanel_2'] as const
const MARCH = ['BattlePanel_3', 'BattlePanel_4'] as const

export const VARIANTS: Partial<Record<BattleType, Variant>> = {
  [BattleType.PVE]: { labels: MARCH, warnsWeak: true },
  [BattleType.PVP]: { tips: 'attack', showsMarchTime: true, labels: MARCH },
  [BattleType.PVE_OBSTACLE]: { warnsWeak: true },
  [BattleType.PVM]: { tips: 'attack', showsMarchTime: true, labels: MARCH, warnsWeak: true },
  [BattleType.PVR]: { tips: 'gather', showsMarchTime: true, labels: MARCH },
  [BattleType.PVP_Alliance_Assembly_Create]: { showsMarchTime: true },
  [BattleType.PVP_Alliance_Assembly_Join]: { showsMarchTime: true },
  [BattleType.PVP_Alliance_Assistance]: { showsMarchTime: true, labels: MARCH },
  [BattleType.WorldBoss]: { showsMarchTime: true, labels: MARCH },
  [BattleType.AllianceBuilding]: { labels: MARCH },
  [BattleType.Throne]: { tips: 'attack', showsMarchTime: true },
  [BattleType.Protect_Select_solider]: { tips: 'protect', labels: ['BattlePanel_5', 'BattlePanel_6'] },
  [BattleType.AIR_DROP]: { tips: 'attack', showsMarchTime: true },
  [BattleType.AIR_DROP_Intercept]: { tips: 'attack', showsMarchTime: true },
}
