import type { Id } from '#/protocol/core'
import { GameDefine } from '@/core/const'
import { type RowOf, TABLE } from '@/core/table'
import type { HeroData } from '../heroes'
import { sameId } from '../store'
import type { BattleType } from './BattleType'
import type { BattleExtras } from './targets'

export enum BattleScene {
  Land,
  Sea,
  Air,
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
    readonly otherData: object | null = null,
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
    return sameId(this.otherData?.levelId?.pveId, GameDefine.PVEFirstID)
  }
}
