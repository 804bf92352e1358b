/*
 * Models the throne and its towers as strongholds that marches can hold, built from the rows of
 * the throne table. The kingdom's phase decides whether a fight is possible: during peace a
 * building puts up a barrier. Arrival times are noted in station and turned into points in
 * release, so both must see the same march. An occupied tower runs a timer that renews itself and
 * wounds the garrison of the throne, and handTo starts and stops that timer.
 */
import throne from '#/content/tables/throne/throne'
import type { ReportStr } from '#/protocol/battle'
import { NBattleReportType, NBattleResult } from '@/core/const/battle'
import { SETTING } from '@/core/const/settings'
import { ThroneType, WorldMapEntityType } from '@/core/world'
import { ArmyState } from '@/data/home'
import { MailType } from '@/data/mail/MailType'
import { clearTimer } from '@/engine'
import type { Player } from '../core/Player'
import { sharedSlice } from '../core/Slices'
import { setting } from '../core/settings'
import { at, seconds } from '../core/time'
import { sendMail, wordsFor } from '../mail/mails'
import { asContent } from '../mail/reports'
import { progressOf } from '../player/progress'
import { badgeOf } from '../world/cities/City'
import type { Terms } from '../world/marches/Errand'
import type { March } from '../world/marches/March'
import { type World, worldOf } from '../world/World'
import { fitUnits, Stronghold } from '../worldSites/Stronghold'
import { kingdomOf } from './Kingdom'

const AT_PEACE = 'kingdom_at_peace'
const SHOT_DOWN = 'kingdom_shot_down'
/** Seconds between two shots of a tower. */
const RELOAD = setting(SETTING.towerShotSeconds)
/** A shot wounds one unit in so many of each march, and at least one. */
const HIT = 10
/** Points for a battle that was won and one that was lost, and for each second in the throne and in a tower. */
const POINTS = { victory: 200, defeat: 50, throne: 2, tower: 1 }
const GUARDS = { throne: 16, tower: 10 }

/** The throne or one of its towers. */
export class ThroneBuilding extends Stronghold {
  readonly type = WorldMapEntityType.Throne
  readonly area: 4 | 9
  protected readonly fightType = NBattleReportType.Throne
  protected readonly guardLevel: number
  /** A tower's next shot, while it is occupied. */
  private shot: { time: number; timer: number } | undefined
  /** When each march of the garrison came, in seconds. */
  private readonly arrivals = new Map<March, number>()

  constructor(
    world: World,
    readonly row: ReturnType<typeof throne.row>,
  ) {
    super(world, { x: row.pos_x, y: row.pos_y })
    // A row three wide covers 9 fields; every other width counts as 2 by 2.
    this.area = row.width === 3 ? 9 : 4
    this.guardLevel = this.isTower ? GUARDS.tower : GUARDS.throne
  }

  get isTower(): boolean {
    return this.row.throne_type === ThroneType.Tower
  }

  describe() {
    const { occupier, shot } = this
    const held = occupier && {
      ...badgeOf(occupier.lord),
      pid: occupier.lord.uid,
      level: progressOf(occupier.lord).level,
      a_totem: occupier.alliance.basic.symbolTotem,
    }
    // An empty building sends only its itemId. The two times go along only while a shot is
    // pending, so the throne never has them.
    return { t: { itemId: this.row.id, ...held, ...(shot && { nextTime: shot.time, waitTime: RELOAD }) } }
  }

  override check(player: Player): Terms {
    return { ...super.check(player), itemId: this.row.id }
  }

  override handTo(occupier: Stronghold['occupier'], reason?: string): void {
    // The old timer has to go before a new one is set, or a tower that changes hands would shoot
    // twice as often. Without an occupier no timer may remain either, because fire reads the
    // occupier's alliance.
    if (this.shot) clearTimer(this.shot.timer)
    this.shot = undefined
    if (occupier && this.isTower) this.load()
    super.handTo(occupier, reason)
  }

  override release(march: March): void {
    // Needs the arrival that station noted; without it the points would become NaN. A stay of 90
    // seconds scores 180 in the throne and 90 in a tower.
    const stayed = seconds() - this.arrivals.get(march)!
    this.arrivals.delete(march)
    this.kingdom.addPoints(march.owner, stayed * (this.isTower ? POINTS.tower : POINTS.throne))
    super.release(march)
  }

  announce(): void {
    this.world.tiles.put(this)
  }

  protected barrierFor() {
    // The text key of the refusal; undefined lets the attack go ahead.
    return this.kingdom.isFight ? undefined : AT_PEACE
  }

  protected override station(march: March): void {
    this.arrivals.set(march, seconds())
    super.station(march)
  }

  /** Mails the report of a battle and scores the battle. */
  protected report(players: Player[], report: ReportStr): void {
    const { attacker, result } = report.battle
    const content = asContent(report)
    for (const player of players) {
      const hasAttacked = attacker.players?.some(({ uid }) => uid === player.uid) ?? false
      // True for both winning sides: an attacker when the attackers won, a defender when they
      // didn't. Every result other than AttackerWon thus counts as a victory for the defenders.
      const hasWon = hasAttacked === (result === NBattleResult.AttackerWon)
      this.kingdom.addPoints(player, hasWon ? POINTS.victory : POINTS.defeat)
      sendMail(player, MailType.type_throne_attack, { title: wordsFor(player, 'kingdom_090'), content })
    }
  }

  private get kingdom() {
    return kingdomOf(this.world.server)
  }

  private load() {
    const time = seconds() + RELOAD
    this.shot = { time, timer: at(time, () => this.fire()) }
  }

  /** A tower spares a throne that its own alliance occupies. */
  private fire() {
    // Reloading comes before the early return below, so the tower keeps its rhythm while the
    // throne is empty or friendly. It also comes before announce, which then shows the time of the
    // next shot.
    this.load()
    this.announce()
    const seat = seatOf(this.world)
    if (!seat.occupier || seat.isOccupiedBy(this.occupier!.alliance)) return
    for (const { owner, force } of seat.garrison) {
      const fit = fitUnits(force)
      // Takes the units from the end of the list: 25 fit units lose the last 3, 10 lose one. A
      // march without fit units loses none, since the slice of an empty list is empty.
      const updateArmys = fit.slice(-Math.ceil(fit.length / HIT))
      for (const unit of updateArmys) unit.state = ArmyState.Injured
      owner.push('ARMY_INFO_LIST', { updateArmys })
    }
    // Marches that these wounds have left unable to fight go home, and their owners read the
    // reason.
    seat.dismissBeaten(SHOT_DOWN)
    for (const viewer of this.world.viewers.of(this, seat))
      viewer.push('PUSH_THRONE_TOWER_ATTACK', { x: this.x, y: this.y })
  }
}

export const throneBuildingsOf = sharedSlice(server =>
  throne.rows.map(row => {
    const building = new ThroneBuilding(worldOf(server), row)
    building.announce()
    return building
  }),
)

/** The throne itself. */
export const seatOf = ({ server }: World): ThroneBuilding =>
  throneBuildingsOf(server).find(({ isTower }) => !isTower)!
