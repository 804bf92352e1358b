import { monsterId } from '#/content/tables/world/groups'
import pve_monster from '#/content/tables/world/pve_monster'
import type { ReportStr } from '#/protocol/battle'
import type { Position } from '#/protocol/core'
import type { MapPoint } from '#/protocol/worldPoints'
import type { GameDefine } from '@/core/const'
import type { NBattleReportType } from '@/core/const/battle'
import { SETTING } from '@/core/const/settings'
import { MarchState } from '@/core/world'
import { ArmyState } from '@/data/home'
import { type Alliance, allianceOf } from '../alliance/Alliance'
import { fight } from '../battle/fight'
import { type Force, unitsIn, wildForce } from '../battle/forces'
import type { Player } from '../core/Player'
import { Refusal } from '../core/refusals'
import { setting } from '../core/settings'
import type { Tile } from '../world/map/Tiles'
import type { Errand, Terms } from '../world/marches/Errand'
import { type March, NO_ALLY } from '../world/marches/March'
import type { World } from '../world/World'
import { garrisonRecord } from './garrisons'

const SCOUT_ENERGY = setting(SETTING.siteScoutingEnergy)
const GOING_ALREADY = 'site_going_already'
const NO_ALLIANCE = 'wonder_037'
const LOST = 'site_lost'
/** The row of "monster_group" that guards are recruited from. */
const GUARDS = 1

export const fitUnits = (force: Force) => unitsIn(force).filter(({ state }) => state === ArmyState.Normal)

/** A tile that alliances take from each other and garrison: a world site, the throne or one of its towers. */
export abstract class Stronghold implements Tile {
  abstract readonly type: GameDefine.WorldMapEntityType
  abstract readonly area: 4 | 9
  readonly x: number
  readonly y: number
  /** The player who has taken it. He is always a member of `alliance`. */
  occupier: { lord: Player; alliance: Alliance } | undefined

  protected abstract readonly fightType: NBattleReportType
  protected abstract readonly guardLevel: number

  constructor(
    readonly world: World,
    { x, y }: Position,
  ) {
    this.x = x
    this.y = y
  }

  abstract describe(): Partial<MapPoint>
  /** Why a member of this alliance can't come now, as a text id. */
  protected abstract barrierFor(alliance: Alliance): string | undefined
  /** Tells the clients that the occupier has changed. */
  abstract announce(): void
  /** Mails a battle to the players who fought it. */
  protected abstract report(players: Player[], report: ReportStr): void

  get garrison(): March[] {
    return this.world.marches.stayingAt(this)
  }

  /** Without a garrison its own guards defend it. */
  get defenders(): Force[] {
    const forces = this.garrison.map(({ force }) => force)
    if (forces.length > 0) return forces
    return [wildForce(pve_monster.row(monsterId(GUARDS, this.guardLevel)).enemy_config)]
  }

  sight() {
    const { defenders: forces, fightType } = this
    return { forces, fightType, energy: SCOUT_ENERGY, holder: this.occupier?.lord }
  }

  isOccupiedBy(alliance: Alliance | null): boolean {
    return this.occupier?.alliance === alliance
  }

  /** Refuses a player who may not march here now. */
  check(player: Player): Terms {
    const reason = this.refusalFor(player)
    if (reason) throw new Refusal(reason)
    if (this.world.marches.to(this).some(({ owner }) => owner === player)) throw new Refusal(GOING_ALREADY)
    return { isPeaceful: this.isOccupiedBy(allianceOf(player).alliance) }
  }

  /** One march, or all marches of a rally with the leader's first. They stay unless they lose the fight for it. */
  receive(marches: March[]): void {
    const { owner: lord, terms } = marches[0]!
    const isLost = terms.isPeaceful && !this.isOccupiedBy(allianceOf(lord).alliance)
    const reason = this.refusalFor(lord) ?? (isLost ? LOST : undefined)
    if (reason) {
      for (const march of marches) march.callOff(reason)
      return
    }
    const alliance = allianceOf(lord).alliance!
    if (!this.isOccupiedBy(alliance)) {
      if (!this.storm(marches)) return this.dismissBeaten()
      this.handTo({ lord, alliance })
    }
    for (const march of marches) if (fitUnits(march.force).length > 0) this.station(march)
    this.tellGarrison()
  }

  /** A march of the garrison has turned home. */
  release(_march: March): void {
    this.tellGarrison()
  }

  /** Sends the garrison home and sets the occupier. Without a `reason` the caller tells the garrison's owners. */
  handTo(occupier: Stronghold['occupier'], reason?: string): void {
    this.sendHome(this.garrison, reason)
    this.occupier = occupier
    this.announce()
    this.tellGarrison()
  }

  /** A former member's marches here turn home, and another member takes his place as the occupier. */
  forget(player: Player): void {
    for (const march of this.world.marches.to(this)) if (march.owner === player) march.turnBack(NO_ALLY)
    const { occupier } = this
    if (occupier?.lord !== player) return
    occupier.lord = this.garrison[0]?.owner ?? occupier.alliance.leader
    this.announce()
  }

  /** Sends home the marches without a unit that can fight. */
  dismissBeaten(reason?: string): void {
    const beaten = this.garrison.filter(({ force }) => fitUnits(force).length === 0)
    this.sendHome(beaten, reason)
  }

  protected station(march: March): void {
    march.stay(MarchState.OCCUPY)
  }

  protected tellGarrison(): void {
    this.occupier?.alliance.push('WORLD_POINT_MARCH_PUSH', garrisonRecord(this, this.garrison))
  }

  private sendHome(marches: March[], reason?: string) {
    for (const march of marches) reason ? march.turnBack(reason) : march.goHome()
  }

  private refusalFor(player: Player) {
    const { alliance } = allianceOf(player)
    return alliance ? this.barrierFor(alliance) : NO_ALLIANCE
  }

  private storm(marches: March[]): boolean {
    const [attackers, defenders] = [marches.map(({ force }) => force), this.defenders]
    const { battle, won } = fight(this.fightType, attackers, defenders)
    const players = new Set([...attackers, ...defenders].flatMap(({ player }) => player ?? []))
    const { from, to } = marches[0]!
    this.report([...players], { battle, pointStr: to, srcPointStr: from })
    return won
  }
}

/** Attacks a stronghold of this class, or joins the allies in it. */
export const garrisonErrand = (kind: abstract new (...args: any[]) => Stronghold): Errand<Stronghold> => ({
  accepts: tile => tile instanceof kind,
  check: (player, target) => target.check(player),
  arrive: march => march.target.receive(march.party),
  leave: march => march.target.release(march),
})
