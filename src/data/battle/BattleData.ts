import type { Loose, Position } from '#/protocol/core'
import type { AreaWar } from '#/protocol/home'
import { GameDefine } from '@/core/const'
import { type RowOf, TABLE } from '@/core/table'
import type { HeroData } from '../heroes'
import type { Id } from '../store'

export enum BattleType {
  PVE,
  PVP,
  /** For an area of the home island. */
  PVE_OBSTACLE,
  /** Against a monster of the world map. */
  PVM,
  PVP_Alliance,
  PVP_MilitaryRank,
  /** Gathering on a resource tile. */
  PVR,
  /** A report of the old format. */
  REPLAY,
  REPLAY_NewFight,
  PVP_Alliance_Assembly_Create,
  PVP_Alliance_Assembly_Join,
  PVP_Alliance_Assistance,
  WorldBoss,
  AllianceBuilding,
  WorldSite,
  AllianceBoss,
  Throne,
  /** Not a battle: the player chooses the city's defenders. */
  Protect_Select_solider,
  AIR_DROP,
  AIR_DROP_Intercept,
}

export enum BattleScene {
  Land,
  Sea,
  Air,
}

/** What a battle needs to know of its target. Each battle type reads a few of these. */
export interface BattleExtras {
  /** The target's tile of the world map. */
  targetPos?: Position
  /** A `MarchType`, for the march-time request. */
  marchType?: number
  /** The city, monster, throne or rally record that the target card shows. */
  enemyInfo?: Loose
  areaId?: number
  /** The fight for an area. */
  levelId?: AreaWar
  /** The row of the resource, the boss or the alliance building. */
  itemId?: Id
  bossUid?: Id
  bossHp?: number
  siteId?: number
  /** The player has already agreed to lose the peace shield. */
  breakAttack?: boolean
  /** The transport to intercept. */
  marchId?: Id
  teamId?: Id
  /** Seconds; target cards write both. */
  marchTime?: number
  assemblytime?: number
  /** Reinforcements that the target holds, and can hold. */
  nowNum?: number
  maxNum?: number
  rank?: number
  /** The steps and the result of a report of the old format. */
  step?: Loose[]
  result?: number
  /** The `MailType` of the mail that brought it. */
  mailtype?: number
}

/** One unit of a side. */
export class BattleArmyData {
  readonly serverID: Id
  /** The unit's own copy of its row, since bosses get another power. Empty for an unknown id. */
  readonly ArmyData: RowOf<'army'>
  readonly modelData: RowOf<'model'> | undefined

  constructor(
    readonly armyID: number,
    serverID?: Id | null,
    maxPower = 0,
  ) {
    const row = TABLE.getTableDataById('army', armyID)
    this.serverID = serverID ?? String(armyID)
    this.ArmyData = { ...row, ...(row && maxPower > 0 && { power: maxPower }) } as RowOf<'army'>
    this.modelData = row && TABLE.getTableDataById('model', row.model_id)
  }
}

/** One side. */
export class BattleItemData {
  constructor(
    readonly uid: Id,
    readonly itemName = '',
    readonly curSceneType: BattleScene | null = BattleScene.Land,
    /** A picture of the game's own. */
    readonly iconUrl: string | null = null,
    /** A player's avatar address. */
    readonly wxUrl: string | null = null,
    readonly armys: BattleArmyData[] | null = null,
    readonly otherData: Loose | null = null,
    readonly heros: HeroData[] | null = null,
  ) {}
}

/** The setup of the battle, march or replay that the battle screen shows; kept as `DATA.CurBattleData`. */
export class BattleData {
  /** None before the fight. */
  CurBattleWin: boolean | undefined

  constructor(
    public Type: BattleType,
    readonly Attacker: BattleItemData,
    readonly Defender: BattleItemData,
    public otherData?: BattleExtras,
  ) {}

  /** The tutorial's opening battle, which follows a script. */
  get isFirstBattle(): boolean {
    return this.otherData?.levelId?.pveId === GameDefine.PVEFirstID
  }
}
