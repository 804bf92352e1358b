import { GameDefine } from '@/core/const'
import { SETTING } from '@/core/const/settings'
import { allianceOf } from '../alliance/Alliance'
import { ownAlliance } from '../alliance/rights'
import { type Force, unitsIn } from '../battle/forces'
import type { Player } from '../core/Player'
import { Refusal } from '../core/refusals'
import { sharedSlice } from '../core/Slices'
import { setting } from '../core/settings'
import { seconds } from '../core/time'
import { withEffects } from '../player/buffs'
import { areAllied, City, cityOf } from '../world/cities/City'
import type { Tile } from '../world/map/Tiles'
import type { Errand } from '../world/marches/Errand'
import type { March } from '../world/marches/March'
import { travelTime } from '../world/marches/travelTime'
import type { World } from '../world/World'
import { recordBattle } from './battles'
import { Joining, Leading } from './errands'
import { avatarOf, describeRally } from './records'

const { BuffType, MarchState, MarchType } = GameDefine

export const MOST_MEMBERS = setting(SETTING.mostRallyMembers)
/** Units that the members may add to the leader's, before his research. */
const PLACES = setting(SETTING.mostRallyUnits)
/** Seconds for which a full rally still waits once all its members have arrived. */
const LAST_CALL = 10

export const GONE = 'rally_gone'
const NO_TARGET = 'march_no_target'
const NOT_ALLIED = 'rally_not_allied'
const IS_MEMBER = 'rally_is_member'
const FULL = 'public103'
const LEAVES = 'rally_target_leaves'
const NO_ROOM = 'assembly_armymaxinfo'

/** The rallies that gather or march. */
export const ralliesOf = sharedSlice(() => new Set<Rally>())

/** The player and the members of his alliance. */
export const sideOf = (player: Player): Player[] => allianceOf(player).alliance?.players ?? [player]

/**
 * Allies who gather in their leader's city and then attack one target together. What happens there is up to the
 * errand that accepts the target and is marked with `rally`.
 */
export class Rally {
  readonly lead: March
  /** The marches of the other members, on their way to the leader's city or arrived there. */
  followers: March[] = []
  readonly capacity: number
  readonly createTime = seconds()
  startTime: number
  isGathering = true
  readonly type: GameDefine.MarchType
  readonly errand: Errand
  /** The players whose clients hold its record. They hear of its end also after a change of alliance. */
  readonly holders = new Set<Player>()

  /** Checks and pays for the leader's march, and announces the rally. */
  constructor(
    readonly world: World,
    readonly leader: Player,
    readonly target: Tile,
    force: Force,
    readonly waitTime: number,
  ) {
    ownAlliance(leader)
    const found = world.marches.rallyErrandFor(target)
    if (!found) throw new Refusal(NO_TARGET)
    ;[this.type, this.errand] = found
    this.startTime = this.createTime + waitTime
    const arrival = this.startTime + travelTime(leader, cityOf(leader), target)
    if (target.leavesAt !== undefined && arrival >= target.leavesAt) throw new Refusal(LEAVES)
    const places = withEffects(leader, BuffType.AllianceAssemlby, PLACES)
    this.capacity = Math.floor(withEffects(leader, BuffType.RallyAddCount, places)) + unitsIn(force).length
    const orders = { owner: leader, type: MarchType.ALLIANCE_RALLY_BATTLE, target, force }
    this.lead = world.marches.prepare(orders, new Leading(this))
    this.waitUntil(this.startTime)
    ralliesOf(world.server).add(this)
    this.announce()
  }

  get id(): number {
    return this.lead.id
  }

  get marches(): March[] {
    return [this.lead, ...this.followers]
  }

  get size(): number {
    return this.marches.flatMap(({ force }) => unitsIn(force)).length
  }

  /** The owner of the city that it attacks. */
  get victim(): Player | undefined {
    return this.target instanceof City ? this.target.owner : undefined
  }

  has(player: Player): boolean {
    return this.marches.some(({ owner }) => owner === player)
  }

  join(owner: Player, force: Force): void {
    if (!areAllied(owner, this.leader)) throw new Refusal(NOT_ALLIED)
    if (!this.isGathering) throw new Refusal(GONE)
    if (this.has(owner)) throw new Refusal(IS_MEMBER)
    if (this.marches.length >= MOST_MEMBERS) throw new Refusal(FULL)
    if (this.size + unitsIn(force).length > this.capacity) throw new Refusal(NO_ROOM)
    const orders = { owner, type: MarchType.ALLIANCE_RALLY_ASSEMBLY, target: cityOf(this.leader), force }
    const march = this.world.marches.prepare<Tile>(orders, new Joining(this))
    this.followers.push(march)
    march.setOut()
  }

  /** A member has reached the leader's city. A full rally doesn't wait for its time. */
  welcome(march: March): void {
    march.extras = this.wait
    march.stay(MarchState.RALLY_ASSEMBLED)
    const isComplete = this.marches.length === MOST_MEMBERS && this.followers.every(one => one.isStaying)
    if (isComplete) this.waitUntil(Math.min(this.startTime, seconds() + LAST_CALL))
  }

  /** One of its marches has changed. Members who turn home are out, and without its leader the rally is over. */
  update(march: March): void {
    if (!ralliesOf(this.world.server).has(this) || !this.marches.includes(march)) return
    const turns = march.state === MarchState.RETURNING || march.state === MarchState.ARRIVED_HOME
    if (turns && march === this.lead) {
      this.end()
      for (const follower of this.followers) follower.turnBack(march.turnedBy ?? 'rally_called_off')
      return
    }
    if (turns) this.followers = this.followers.filter(one => one !== march)
    if (march === this.lead && !this.isGathering) this.showTheWay()
    this.tell('PUSH_ALLIANCE_Assembly')
  }

  /** The leader's march has reached the target. */
  strike(): void {
    const before = describeRally(this)
    this.end()
    this.lead.arriveAs(this.type, this.errand, this.followers)
    if (this.lead.hasWon !== undefined) recordBattle(this, before, this.lead.hasWon)
  }

  private waitUntil(startTime: number) {
    this.startTime = startTime
    this.lead.extras = this.wait
    this.lead.stay(MarchState.RALLY_ASSEMBLED, startTime, () => this.setOff())
  }

  private setOff() {
    for (const late of this.followers.filter(({ isStaying }) => !isStaying)) late.turnBack('rally_too_late')
    this.isGathering = false
    this.startTime = seconds()
    for (const march of this.followers) march.follow(this.target)
    const mavs = this.followers.map(({ owner }) => avatarOf(owner))
    this.lead.extras = { mc: this.marches.length, av: avatarOf(this.leader), mavs }
    this.lead.setOut()
    this.tell('PUSH_ALLIANCE_Assembly_Success')
  }

  /** The times that a waiting march shows in its owner's list. */
  private get wait() {
    return { marchStartTime: this.createTime, marchArrive: this.startTime }
  }

  /** Only the leader's march is drawn; the members' lists count down with it. */
  private showTheWay() {
    const { marchStartTime, marchArrive } = this.lead.record
    for (const march of this.followers) {
      march.extras = { marchStartTime, marchArrive }
      this.world.marches.tell(march)
    }
  }

  private announce() {
    this.tell('PUSH_ALLIANCE_Assembly_Created')
    // The client of the attacked player shows its notice on the first push, those of his allies on this one.
    const { victim } = this
    const allies = victim ? sideOf(victim).filter(one => one !== victim) : []
    for (const ally of allies) ally.push('PUSH_ALLIANCE_Assemblyed', describeRally(this))
  }

  private tell(push: `PUSH_ALLIANCE_Assembly${'' | '_Created' | '_Success'}`) {
    const record = describeRally(this)
    for (const player of [this.leader, this.victim ?? this.leader].flatMap(sideOf)) this.holders.add(player)
    for (const player of this.holders) player.push(push, record)
  }

  /** Removes the rally from the lists of an alliance that the attacked player has left. */
  dismiss(formerAllies: Player[]): void {
    for (const player of formerAllies) {
      this.holders.delete(player)
      player.push('PUSH_ALLIANCE_Assembly_DEL', { teamId: this.id })
    }
    this.tell('PUSH_ALLIANCE_Assembly')
  }

  /** Adds the rally to the lists of an alliance that the attacked player has joined. */
  alert(newAllies: Player[]): void {
    const record = describeRally(this)
    for (const player of newAllies)
      if (!this.holders.has(player)) player.push('PUSH_ALLIANCE_Assembly_Created', record)
    this.tell('PUSH_ALLIANCE_Assembly')
  }

  private end() {
    ralliesOf(this.world.server).delete(this)
    for (const player of this.holders) player.push('PUSH_ALLIANCE_Assembly_DEL', { teamId: this.id })
  }
}
