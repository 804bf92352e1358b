/*
 * Gives a stronghold two alternating phases: in a fight alliances may storm it, in peace its
 * garrison gathers. `isContested` decides who may come, whether a march ends the shield and what a
 * stationed march does. `Sites` owns the clock: when a phase ends it first settles who keeps each
 * contested site, and then calls `turn` on all of them.
 */
import type district from '#/content/tables/world/district'
import type { ReportStr } from '#/protocol/battle'
import type { Position } from '#/protocol/core'
import type { SiteRecord } from '#/protocol/worldSites'
import { NBattleReportType } from '@/core/const/battle'
import { WorldSiteState } from '@/core/const/world'
import { PlayerInfoTool } from '@/core/sprite/PlayerInfoTool'
import { endsShield, MarchState, MarchType, pointIdOf, WorldMapEntityType } from '@/core/world'
import { MailType } from '@/data/mail/MailType'
import type { Alliance } from '../alliance/Alliance'
import type { Player } from '../core/Player'
import { mailReport } from '../mail/reports'
import { profileOf } from '../profile/feature'
import type { Terms } from '../world/marches/Errand'
import type { March } from '../world/marches/March'
import { startGathering, stopGathering } from './gathering'
import type { Sites } from './Sites'
import { Stronghold } from './Stronghold'

const AT_PEACE = 'wonder_041'
const TOO_HIGH = 'wonder_044'
/** The guards' level grows by this much with each level of the site. */
const GUARD_STEP = 6

/** The stronghold of a district. Alliances fight for it, and in peace its holders gather coins there. */
export class Site extends Stronghold {
  readonly type = WorldMapEntityType.WorldSite
  readonly area = 4
  /** The alliance that it counts for: the one that occupied it when the last fight ended. */
  holder: Alliance | undefined
  protected readonly fightType = NBattleReportType.PvP_WONDER
  protected readonly guardLevel: number

  constructor(
    private readonly sites: Sites,
    readonly row: ReturnType<typeof district.row>,
    place: Position,
    public isContested: boolean,
  ) {
    super(sites.world, place)
    // A site of level 2 has guards of level 12.
    this.guardLevel = GUARD_STEP * row.stronghold_level
  }

  /** Clients look a site up by its point id. */
  describe() {
    return {}
  }

  /**
   * `owner` is whoever occupies the site at the moment, `activityAid` the alliance it counts for,
   * or 0. During a fight the two can differ, because storming changes the occupier and leaves
   * `holder` as it was.
   */
  get record(): SiteRecord {
    const { x, y, occupier } = this
    return {
      pointId: pointIdOf(this),
      bornArea: this.row.id,
      x,
      y,
      state: this.isContested ? WorldSiteState.FIGHT : WorldSiteState.PEACE,
      time: this.sites.nextTime,
      owner: occupier && ownerRecord(occupier.lord, occupier.alliance),
      activityAid: this.holder?.id ?? 0,
    }
  }

  /**
   * The inherited check comes first and throws if the player may not march here; its `isPeaceful`
   * is kept, as `receive` needs it on arrival.
   */
  override check(player: Player): Terms {
    return {
      ...super.check(player),
      itemId: this.row.id,
      endsShield: endsShield(MarchType.WORLD_SITE, this.isContested),
    }
  }

  override release(march: March): void {
    stopGathering(march)
    super.release(march)
  }

  /** Begins the next phase. The garrison stays, and gathers only in peace. */
  turn(): void {
    // The phase must change before the marches are stationed again, because `station` reads it to
    // decide whether they gather.
    this.isContested = !this.isContested
    this.world.tiles.noteChange(this)
    for (const march of this.garrison) {
      stopGathering(march)
      this.station(march)
    }
    this.tellGarrison()
  }

  abandon(reason?: string): void {
    // Cleared before `handTo`, which announces the site: the record sent to the clients would
    // otherwise still name the old holder.
    this.holder = undefined
    this.handTo(undefined, reason)
  }

  announce(): void {
    this.world.tiles.noteChange(this)
    this.world.server.broadcast('WORLD_SITE_PUSH', this.record)
  }

  /**
   * Allies of the occupier may join in either phase; others only during a fight.
   */
  protected barrierFor(alliance: Alliance) {
    if (this.isOccupiedBy(alliance)) return undefined
    if (!this.isContested) return AT_PEACE
    // Above level 1 an alliance must already hold a site. One that it has just stormed doesn't
    // count until the fight ends, since `heldBy` goes by `holder`.
    return this.row.stronghold_level > 1 && this.sites.heldBy(alliance).length === 0 ? TOO_HIGH : undefined
  }

  protected override station(march: March): void {
    // In a fight there is no gathering, so the march stays without a time at which it is full.
    const fullAt = this.isContested ? undefined : startGathering(march, this.row.gather_multiplier)
    march.stay(MarchState.OCCUPY, fullAt)
  }

  protected report(players: Player[], report: ReportStr): void {
    mailReport(players, MailType.type_war, report)
  }
}

function ownerRecord(lord: Player, { id, basic }: Alliance) {
  const profile = profileOf(lord)
  return {
    uid: lord.uid,
    name: PlayerInfoTool.getNameFromTPlayerInfo(profile),
    playerInfo: JSON.stringify(profile),
    aid: id,
    a_name: basic.name,
    a_tag: basic.tag,
    a_totem: basic.symbolTotem,
    a_color: basic.symbolColor,
  }
}
