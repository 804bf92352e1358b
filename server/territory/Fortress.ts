import type alliance_building from '#/content/tables/alliance/alliance_building'
import player_level from '#/content/tables/player/player_level'
import type { Position } from '#/protocol/core'
import type { BuildingEntry, Construction, Garrison } from '#/protocol/territory'
import type { TerritorySquare } from '#/protocol/world'
import { GameDefine } from '@/core/const'
import { MemberDynamicType, AllianceTerritoryBuildStatus as Status } from '@/core/const/alliance'
import { clearTimer } from '@/engine'
import type { Alliance } from '../alliance/Alliance'
import { allianceDid } from '../alliance/deeds'
import { endInvitation } from '../alliance/invitations'
import { tellNews } from '../alliance/news'
import { unitsIn } from '../battle/forces'
import type { Player } from '../core/Player'
import { at, seconds } from '../core/time'
import { progressOf } from '../player/progress'
import type { Tile } from '../world/map/Tiles'
import { worldOf } from '../world/World'
import { standingOn } from './land'

export type BuildingRow = ReturnType<typeof alliance_building.row>

export const FORTRESS_AREA = 4
const MOST_MARCHES = 5
const MOST_UNITS = 300
/** How many units add one point of build value a second. A part of them counts as a whole. */
const UNITS_A_POINT = 20
const GOLD_COST = 5
/** `t` of `PUSH_TERRITORY_INFO`. */
const [ADDED, REMOVED] = [1, 2]

/** An alliance's building on the map. It claims the land around it from the moment it is placed. */
export class Fortress implements Tile {
  readonly type = GameDefine.WorldMapEntityType.Territory
  readonly area = FORTRESS_AREA
  readonly id: number
  readonly x: number
  readonly y: number
  readonly square: TerritorySquare
  readonly donations = { coinNum: 0, diamonNum: 0 }
  state: Status
  /** The build value was `value` at the second `since`, and has grown by `speed` a second from then. */
  private work: { value: number; since: number; speed: number }
  private timer: number | undefined

  constructor(
    readonly alliance: Alliance,
    readonly row: BuildingRow,
    { x, y }: Position,
    value = 0,
  ) {
    const { ligeance_width: w, ligeance_height: h } = row
    this.id = ++standingOn(alliance.server).lastId
    this.x = x
    this.y = y
    // A square's anchor is the top tile of its building. The id orders squares that were placed in one second.
    this.square = { x, y: y - 2, w, h, owner: alliance.id, time: seconds() + this.id / 1e4, buildId: row.id }
    this.work = { value, since: seconds(), speed: 0 }
    this.state = value < row.build_value ? Status.Building : Status.CanGarrison
  }

  private get world() {
    return worldOf(this.alliance.server)
  }

  get speed(): number {
    return this.work.speed
  }

  get construction(): Construction {
    const { value, since, speed } = this.work
    const max_def = this.row.build_value
    return { cur_def: Math.min(value + speed * (seconds() - since), max_def), max_def }
  }

  get garrison(): Garrison {
    const marches = this.world.marches.stayingAt(this)
    const cur_army = marches.flatMap(({ force }) => unitsIn(force)).length
    return { cur_march: marches.length, max_march: MOST_MARCHES, cur_army, max_army: MOST_UNITS }
  }

  place(): void {
    standingOn(this.alliance.server).fortresses.add(this)
    this.world.tiles.put(this)
    this.tellLand(ADDED)
    this.tellMembers()
  }

  /** The caller tells the members what has become of the building's row. */
  remove(): void {
    this.world.marches.turnBackFrom(this, 'march_building_removed')
    for (const member of this.alliance.players) endInvitation(member, this)
    standingOn(this.alliance.server).fortresses.delete(this)
    this.world.tiles.remove(this)
    this.tellLand(REMOVED)
  }

  /** Brings the construction up to date after a member has donated build value, or his army has come or gone. */
  advance(member: Player, donated = 0): void {
    const { cur_def, max_def } = this.construction
    const value = Math.min(cur_def + donated, max_def)
    const speed = value < max_def ? Math.ceil(this.garrison.cur_army / UNITS_A_POINT) : 0
    this.work = { value, since: seconds(), speed }
    if (this.timer !== undefined) clearTimer(this.timer)
    this.timer = speed > 0 ? at(seconds() + this.secondsLeft, () => this.advance(member)) : undefined
    if (value === max_def && this.state === Status.Building) this.finish(member)
    this.tellMembers()
  }

  pricesFor(member: Player) {
    return { coinCost: player_level.row(progressOf(member).level).donation_gold, goldCost: GOLD_COST }
  }

  entryFor(member: Player): BuildingEntry {
    const { x, y, secondsLeft } = this
    const donate = { ...this.donations, ...this.pricesFor(member) }
    const info = {
      ...this.construction,
      ...this.garrison,
      duration: secondsLeft,
      time: seconds() + secondsLeft,
      point: { x, y },
      donate,
    }
    return { id: this.row.id, st: this.state, uuid: this.id, info }
  }

  describe() {
    const { id, row, alliance, state } = this
    return { b: { id, bid: row.id, aid: alliance.id, st: state, a_tag: alliance.basic.tag } }
  }

  /** While nobody builds, as long as the smallest army would need. */
  private get secondsLeft() {
    const { cur_def, max_def } = this.construction
    return Math.ceil((max_def - cur_def) / Math.max(this.speed, 1))
  }

  private finish(member: Player) {
    this.state = Status.CanGarrison
    this.world.tiles.put(this)
    allianceDid(this.alliance, 'fortress')
    tellNews(this.alliance, MemberDynamicType.territory_complete, member, this.row.id, this.id)
  }

  private tellMembers() {
    const { players, server } = this.alliance
    for (const member of players) if (server.sessionOf(member)) this.tell(member)
  }

  tell(member: Player): void {
    member.push('PUSH_ALLIANCE_BUILDING_CHANGE', this.entryFor(member))
  }

  /** Clients keep the land that they have seen after they leave the map, so all of them are told. */
  private tellLand(t: number) {
    for (const player of this.alliance.server.players.values())
      player.push('PUSH_TERRITORY_INFO', { t, infos: [this.square] })
  }
}
