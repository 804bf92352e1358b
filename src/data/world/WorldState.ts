/*
 * Holds what the server has told about the world map: sites, stationed marches, attackers, throne,
 * air drops and shield. Replies and pushes enter through the update methods, which hand the raw
 * records to the classes in `records`; the getters then read from that state. At login, `fill`
 * runs the steps in `login` on the user's data, so they call these same methods. Of the updates
 * here, only the one for a whole air drop reply emits an event itself.
 */
import type { PushOf, ReplyOf } from '#/protocol'
import type { CrateRecord, FlightRecord } from '#/protocol/airDrops'
import type { Id, Position } from '#/protocol/core'
import type { KingsGift, ThroneInfo } from '#/protocol/throne'
import type { Garrison, SiteRecord } from '#/protocol/worldSites'
import { THRONE_RULERS } from '@/core/const/world'
import { EVENT } from '@/framework/events'
import { findService } from '@/framework/service'
import { NumUtil } from '@/framework/tool'
import { eachEntry, type LoginSteps, recordsOf, sameId, type UserData } from '../store'
import { AirDropData } from './records/AirDropData'
import { ThroneData } from './records/ThroneData'
import { ThroneKingGiftData } from './records/ThroneKingGiftData'
import { WorldMarchData } from './records/WorldMarchData'
import { WorldSiteData } from './records/WorldSiteData'

declare module '@/framework/events' {
  interface EventValues {
    /** -1 stands for all sites. */
    WorldSite_Update: [pointId: number]
    WorldPointMarch_Update: [pointId: number]
    ThroneTowerAttack: [shot: Position]
    /** Without a drop when all of them have come anew. */
    WorldAirDropUpdate: [drop?: PushOf<'PUSH_AIRDROP_DROP_CHANGE'>]
    /** 1 is a victory. */
    AttackMonsterSuc: [result: number]
  }
}

/** What the player knows of the world map also while it isn't shown. */
export class WorldState {
  /**
   * Keyed by the number of the point id, so "12" and 12 reach the same entry; keep the
   * `Number(...)` on every read and write.
   */
  readonly WorldSites = new Map<number, WorldSiteData>()
  readonly PointMarches = new Map<number, WorldMarchData[]>()
  /** The players whose attacks on this one are under way. */
  AttackArmies: Id[] = []
  /**
   * These three objects stay the same for the life of the state and are filled in place, so a
   * reference to them remains current.
   */
  readonly ThroneData = new ThroneData()
  readonly ThroneKingGift = new ThroneKingGiftData()
  readonly AirDropData = new AirDropData()
  /** When the peace shield ends, in server seconds. */
  ShieldTime?: number = 0

  /** A site that is known changes in place. */
  UpdateWorldSite(data?: SiteRecord | null): void {
    if (!data) return
    const site = this.WorldSites.get(Number(data.pointId)) ?? new WorldSiteData()
    // Runs before the site is stored: if the record of a new site throws here, no half-filled site
    // enters the map.
    site.UpdateData(data)
    this.WorldSites.set(Number(data.pointId), site)
  }

  UpdateWorldSites(list?: SiteRecord[] | null): void {
    eachEntry(list, 'UpdateWorldSites::list', site => this.UpdateWorldSite(site))
  }

  getWorldSitgeById(pointId: Id): WorldSiteData | undefined {
    return this.WorldSites.get(Number(pointId))
  }

  getWorldSiteByDistrictId(id: Id): WorldSiteData | undefined {
    // The sites come sorted by point id, so if several match, the one with the lowest point wins,
    // whatever order they arrived in.
    return this.sites().find(({ DistrictId }) => sameId(DistrictId, id))
  }

  getWorldSiteByDisplayId(id: Id): WorldSiteData | undefined {
    // A site whose district has no row in the table is passed over; reading its `display_id` would
    // throw.
    return this.sites().find(({ DistrictData }) => DistrictData && sameId(DistrictData.display_id, id))
  }

  getWorldSiteNumOwned(aid: number): number {
    // Compares strictly, so `aid` must be a number. With 0 it counts the sites that count for no
    // alliance.
    return this.sites().filter(({ TureOwnerAid }) => TureOwnerAid === aid).length
  }

  private sites() {
    return [...this.WorldSites.values()].sort((a, b) => Number(a.PointId) - Number(b.PointId))
  }

  UpdateWorldMarch(data?: Garrison | null): void {
    if (!data) return
    const marches = this.parseMarchList(data.defenseMarchList)
    // An empty list is stored as an empty array, while a missing one removes the point.
    // `getMarchDataById` therefore tells [] from undefined.
    if (marches) this.PointMarches.set(Number(data.pointId), marches)
    else this.PointMarches.delete(Number(data.pointId))
  }

  parseMarchList(list?: Garrison['defenseMarchList'] | null): WorldMarchData[] | undefined {
    return list ? recordsOf(list, 'defenseMarchList', data => new WorldMarchData(data)) : undefined
  }

  getMarchDataById(pointId: Id): WorldMarchData[] | undefined {
    return this.PointMarches.get(Number(pointId))
  }

  updateAttackArmies({ uid, attackState }: PushOf<'PUSH_ATTACK_ARMIES'>): void {
    if (attackState === undefined || attackState === null) return
    const known = this.AttackArmies.some(one => sameId(one, uid))
    // Only state 1 adds a player, and any other removes them. With [7] known, uid "7" and state 1
    // changes nothing, and state 0 leaves [].
    const attacks = NumUtil.toInt(attackState) === 1
    if (attacks && !known) this.AttackArmies.push(uid)
    if (!attacks) this.AttackArmies = this.AttackArmies.filter(one => !sameId(one, uid))
  }

  UpdateThroneData(data?: ThroneInfo | null): void {
    this.ThroneData.UpdateData(data)
  }

  /** Whether the player may give this one an office or a king's gift. */
  mayHonour(this: UserData, uid: Id): boolean {
    const { ThroneData: throne, UID } = this
    const rules = THRONE_RULERS.includes(throne.Title) && throne.IsFight === 0
    // Neither the king nor the player qualifies: with king 7 and own UID 9, the uids "7" and 9
    // give false, and 12 gives true if the rules hold.
    return rules && ![throne.KingUid, UID].some(own => sameId(own, uid))
  }

  UpdateThroneKingGift(data?: KingsGift | null): void {
    // Null is passed on deliberately far: it resets the gift to no king and already taken, whereas
    // null throne data changes nothing.
    this.ThroneKingGift.UpdateData(data)
  }

  UpdateAirDropData(data?: ReplyOf<'GET_AIRDROP_INFO'> | null): void {
    this.AirDropData.UpdateData(data)
    // Emitted after the update, so that listeners read the new crates, and also when `data` was
    // null.
    EVENT.emit('WorldAirDropUpdate')
  }

  UpdateAirPlaneData(plane?: FlightRecord | null): void {
    this.AirDropData.UpdatePlaneData(plane)
  }

  UpdateAirDropDropData(data?: { info: CrateRecord } | null): void {
    this.AirDropData.UpdateDropData(data)
  }

  UpdateShieldTime(time?: number): void {
    this.ShieldTime = time
  }

  static readonly login: LoginSteps = {
    allPvpAttack: (user, list) => {
      // The list is whole: attacks that ended while the player was away aren't in it.
      if (list) user.AttackArmies = []
      // Must follow the clearing above, or the new entries would be lost. Without a list, both
      // leave the known attackers alone.
      eachEntry(list, 'allPvpAttack', attack => user.updateAttackArmies(attack))
    },
    shieldTime: (user, time) => user.UpdateShieldTime(time),
    marchNum: (_, count, { marchMax }) =>
      findService('worldMarches')?.loginInitMyMarchNum(count ?? 0, marchMax ?? 1),
  }
}
