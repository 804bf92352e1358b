import type { OldReport } from '#/protocol/battle'
import type { Id, Position } from '#/protocol/core'
import type { AreaWar } from '#/protocol/home'
import type { Rally } from '#/protocol/rallies'
import type { BattleType } from './BattleType'

interface OnMap {
  targetPos: Position
  /** A `MarchType`, for the march-time request. */
  marchType?: number
}
/** What a target card shows of a city, a throne or a monster. Without a coordinate it names the power. */
export interface TargetInfo extends Partial<Position> {
  /** A monster's is a text id. */
  name: string
  /** Only monsters have one. */
  icon?: string
  Avatarurl?: string
  power?: number
  /** What an attacker could take, once it is known. */
  resource?: { coin: number }
  /** The tile's id. */
  entityid: number
}
interface Carded<Info = TargetInfo> extends OnMap {
  enemyInfo: Info
}
interface Boss extends OnMap {
  /** The boss's row. */
  itemId: Id
  bossUid: Id
  bossHp: number
}
interface Contested extends OnMap {
  /** The player has already agreed to lose the peace shield. */
  breakAttack: boolean
}

/** What the formation screen has to know of its target, by the kind of battle. Without it "Fight!" does nothing. */
export interface Targets {
  [BattleType.PVE_OBSTACLE]: { areaId: number; levelId: AreaWar }
  [BattleType.PVM]: OnMap & Partial<Carded>
  [BattleType.PVP]: Carded
  /** `itemId` is the resource's row. */
  [BattleType.PVR]: Contested & { itemId: Id }
  [BattleType.PVP_Alliance]: { rank: number }
  /** The target card writes the seconds that the rally waits. */
  [BattleType.PVP_Alliance_Assembly_Create]: Carded & { assemblytime?: number }
  /** The target card writes the march's seconds. */
  [BattleType.PVP_Alliance_Assembly_Join]: Carded<Rally> & { teamId: Id; marchTime?: number }
  /** The reinforcements that the city holds, and can hold, where they are known. */
  [BattleType.PVP_Alliance_Assistance]: Carded<TargetInfo | Rally> & { nowNum?: number; maxNum?: number }
  [BattleType.WorldBoss]: Boss
  [BattleType.AllianceBoss]: Boss
  /** `itemId` is the building's row. */
  [BattleType.AllianceBuilding]: OnMap & { itemId?: Id }
  /** `isOurs`: the player's alliance held it when he chose it. The target card writes the march's seconds. */
  [BattleType.WorldSite]: Contested & { siteId: number; isOurs?: boolean; marchTime?: number }
  [BattleType.Throne]: OnMap
  [BattleType.AIR_DROP]: OnMap
  /** The transport's march. */
  [BattleType.AIR_DROP_Intercept]: OnMap & { marchId: Id }
  /** The steps and the result of a report of the old format, with the `MailType` of the mail that brought it. */
  [BattleType.REPLAY]: { step?: OldReport['battleStep']; result?: number; mailtype?: number }
}

type KeyOf<Union> = Union extends unknown ? keyof Union : never
type ValueIn<Union, Key extends PropertyKey> = Union extends { [K in Key]?: infer Value } ? Value : never

/** The same for whoever reads it without regard to the kind of battle. */
export type BattleExtras = { [Key in KeyOf<Targets[keyof Targets]>]?: ValueIn<Targets[keyof Targets], Key> }
