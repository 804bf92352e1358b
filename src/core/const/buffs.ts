import type { ValueOf } from './ValueOf'

/** The column "type" of the table "effect_buff": what a buff or a timed state of the player counts toward. */
export const BuffType = {
  PeaceShield: 101,
  /** Marches out at once. */
  MarchSize: 102,
  MarchSpeed: 103,
  BuildingMergeMaxLevel: 104,
  ArmyMergeMaxLevel: 105,
  BuildingBaseLevel: 106,
  PlayerMaxLevel: 107,
  TrainSpeed: 108,
  CoinProduction: 109,
  ArmyPowerAdd: 111,
  /** The same kind as `ArmyPowerAdd`. */
  ArmyAttackAdd: 111,
  /** Lowers the price of research. */
  PlayerScienceReduceGold: 135,
  AllianceMaterial: 136,
  AllianceMaxNumberCount: 137,
  /** Extra members of a rally. */
  RallyAddCount: 138,
  /** Members of a rally. */
  AllianceAssemlby: 139,
  MarchArmyMax: 141,
  /** What an army carries home. */
  ArmyLoad: 159,
  /** Purchase limit of the coin panel's offers. */
  ShopBuyGold: 142,
  WorldGatherSpeed: 143,
  /** Extra army slots in battle. */
  BattleArmyAddNum: 153,
  /** World sites that may be held beyond the base number. */
  WorldSiteNum: 155,
} as const
export type BuffType = ValueOf<typeof BuffType>

export const BuffParaType = { MarchType: 'MarchType' } as const
export type BuffParaType = ValueOf<typeof BuffParaType>
