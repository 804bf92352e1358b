import type { Position } from '#/protocol/core'
import type { ServerMarch } from '#/protocol/marches'
import { GameDefine } from '@/core/const'
import { MailType } from '@/data/mail/MailType'
import { clearTimer } from '@/engine'
import { allianceOf } from '../../alliance/Alliance'
import type { Force } from '../../battle/forces'
import type { Player } from '../../core/Player'
import { at, seconds } from '../../core/time'
import { sendMail, wordsFor } from '../../mail/mails'
import { gainEnergy } from '../../player/energy'
import { profileOf } from '../../profile/feature'
import { cityOf } from '../cities/City'
import { reopenShield, spendShield } from '../cities/shield'
import type { Tile } from '../map/Tiles'
import type { World } from '../World'
import type { Errand, Terms } from './Errand'
import { travelTime } from './travelTime'
import { setAway } from './troops'

const { MarchState } = GameDefine
const TARGET_GONE = 'march_target_gone'
/** The tip for an army that turns back because its owner and the player whom it supports are no longer allies. */
export const NO_ALLY = 'march_no_ally'

export interface Orders<Target extends Tile = Tile> {
  owner: Player
  type: GameDefine.MarchType
  target: Target
  force: Force
}

/** On its way, or in a rally that gathers. */
const isBeforeTarget = (state: GameDefine.MarchState) =>
  [MarchState.INIT, MarchState.MARCHING, MarchState.RALLY_ASSEMBLED].includes(state)

/** An army may be away for days, so a player who isn't online finds the reason in his mail. */
function tellOwner(owner: Player, reason: string) {
  if (owner.server.sessionOf(owner)) return owner.push('PUSH_STRTIPS', reason)
  const [title, content] = [wordsFor(owner, 'march_sent_home'), wordsFor(owner, reason)]
  sendMail(owner, MailType.type_system, { title, content })
}

/** An army away from home. It moves from state to state on the server's clock, whether or not its owner plays. */
export class March<Target extends Tile = Tile> {
  readonly owner: Player
  type: GameDefine.MarchType
  target: Target
  readonly force: Force
  /** Both ends are fixed at the start: a city at either may move meanwhile. */
  readonly from: Position
  to: Position
  state: GameDefine.MarchState = MarchState.INIT
  /** It has reached its target, and remains there. */
  isStaying = false
  private isArriving = false
  /** The energy that it has taken, and gives back if it comes to nothing. */
  private energy: number
  /** What it has cost has been given back, so its arrival costs nothing more. */
  private isPaidBack = false
  /** The marches that arrive and fight as one, this one first. More than one only while a rally arrives. */
  party: March<Target>[] = [this]
  /** How its last battle ended. */
  hasWon: boolean | undefined
  /** The text id of what made it turn round, if that wasn't its owner's order. */
  turnedBy: string | undefined
  /** Keys that the errand adds to the march's record. */
  extras: Partial<ServerMarch> = {}
  private readonly times = { marchStartTime: 0, marchArrive: 0, returnStartTime: 0, returnArriveTime: 0 }
  private next: { timer: number; step: () => void } | undefined

  constructor(
    readonly world: World,
    readonly id: number,
    orders: Orders<Target>,
    public errand: Errand<Target>,
    public terms: Terms,
  ) {
    this.owner = orders.owner
    this.type = orders.type
    this.target = orders.target
    this.force = orders.force
    this.from = cityOf(this.owner).place!
    this.to = { x: this.target.x, y: this.target.y }
    this.energy = terms.energy ?? 0
  }

  get isMoving(): boolean {
    return this.state === MarchState.MARCHING || this.state === MarchState.RETURNING
  }

  get hasSetOut(): boolean {
    return this.times.marchStartTime > 0
  }

  /** The player whom it is on its way to attack. */
  get threatens(): Player | undefined {
    return this.state === MarchState.MARCHING ? this.terms.victim : undefined
  }

  setOut(): void {
    const now = seconds()
    this.times.marchStartTime = now
    this.times.marchArrive = now + travelTime(this.owner, this.from, this.to)
    this.enter(MarchState.MARCHING, this.times.marchArrive, () => this.arrive())
  }

  /** Stands still in this state. At the second `until`, if given, it goes home or does `then`. */
  stay(state: GameDefine.MarchState, until?: number, then = () => this.goHome()): void {
    this.isStaying ||= this.isArriving
    this.enter(state, until, then)
  }

  /** Leaves the tile at which it stays, as part of a column that goes to another. */
  follow(target: Target): void {
    this.isStaying = false
    this.target = target
    this.to = { x: target.x, y: target.y }
  }

  /** This march and those that follow it arrive under another errand, and are marches of its type from then on. */
  arriveAs(type: GameDefine.MarchType, errand: Errand<Target>, followers: March<Target>[]): void {
    this.party = [this, ...followers]
    for (const march of this.party) {
      Object.assign(march, { type, errand, state: MarchState.ARRIVED, isArriving: true, extras: {} })
      march.terms = this.terms
    }
    errand.arrive(this)
    this.party = [this]
    for (const march of followers) march.endArrival()
  }

  /** Sends the march home and tells its owner the reason. After a fight the report tells enough. */
  turnBack(reason: string): void {
    if (this.state === MarchState.RETURNING || this.state === MarchState.ARRIVED_HOME) return
    if (!this.isArriving) {
      this.turnedBy = reason
      this.callOff(reason)
    }
    this.goHome()
  }

  /** It does nothing at its target, and not by its owner's order: he reads why, and gets back what it has cost him. */
  callOff(reason: string): void {
    tellOwner(this.owner, reason)
    this.payBack()
  }

  private payBack() {
    gainEnergy(this.owner, this.energy)
    this.energy = 0
    this.isPaidBack = true
    reopenShield(this)
  }

  /**
   * Turns the march home from wherever it is. The way back takes as long as it has walked so far. Before it has reached
   * its target it gives back what it has cost.
   */
  goHome(): void {
    if (this.state === MarchState.RETURNING || this.state === MarchState.ARRIVED_HOME) return
    if (isBeforeTarget(this.state)) this.payBack()
    if (!this.hasSetOut) return this.comeHome()
    const now = seconds()
    const isUnderWay = this.state === MarchState.MARCHING
    if (this.isStaying) {
      this.isStaying = false
      this.errand.leave?.(this)
    }
    // Times that an errand has put into the record were for its wait.
    delete this.extras.marchStartTime
    delete this.extras.marchArrive
    this.times.returnStartTime = now
    const usual = travelTime(this.owner, this.to, this.from)
    const way = this.errand.wayHome?.(this, usual) ?? usual
    this.times.returnArriveTime = now + (isUnderWay ? now - this.times.marchStartTime : way)
    this.enter(MarchState.RETURNING, this.times.returnArriveTime, () => this.comeHome())
  }

  /** Saves this share of the time left. Past times shrink alike, so that the army doesn't jump on its line. */
  speedUp(perCent: number): void {
    const { times } = this
    const now = seconds()
    for (const key of Object.keys(times) as (keyof typeof times)[])
      if (times[key]) times[key] = now + Math.round(((times[key] - now) * (100 - perCent)) / 100)
    const end = this.state === MarchState.MARCHING ? times.marchArrive : times.returnArriveTime
    this.enter(this.state, end, this.next!.step)
  }

  get record(): ServerMarch {
    const { owner, from, to } = this
    const { username, nickname } = profileOf(owner)
    const record = {
      marchId: this.id,
      marchType: this.type,
      state: this.state,
      ...this.times,
      begin: { bx: from.x, by: from.y, bk: owner.server.id },
      target: { tx: to.x, ty: to.y, tk: owner.server.id, itemId: this.terms.itemId },
      uid: owner.uid,
      name: username || nickname,
      aid: allianceOf(owner).alliance?.id ?? 0,
      marchSkin: cityOf(owner).marchSkin,
      ...this.extras,
    }
    return this.errand.present?.(this, record) ?? record
  }

  private arrive() {
    this.state = MarchState.ARRIVED
    const isThere = this.errand.finds?.(this) ?? this.world.tiles.at(this.to) === this.target
    if (!isThere) return this.turnBack(TARGET_GONE)
    this.isArriving = true
    this.errand.arrive(this)
    this.endArrival()
  }

  private endArrival() {
    this.isArriving = false
    if (!isBeforeTarget(this.state) && !this.isPaidBack) this.spend()
    if (!this.isStaying) this.goHome()
  }

  /** It has done what it went out for, so its price is paid. */
  private spend() {
    this.energy = 0
    if (this.terms.endsShield) spendShield(this.owner)
  }

  private comeHome() {
    setAway(this.owner, this.force, false)
    this.errand.comeHome?.(this)
    this.enter(MarchState.ARRIVED_HOME)
  }

  private enter(state: GameDefine.MarchState, until?: number, step?: () => void) {
    if (this.next) clearTimer(this.next.timer)
    this.next = until === undefined || !step ? undefined : { timer: at(until, step), step }
    this.state = state
    this.world.marches.tell(this)
    this.errand.changed?.(this)
  }
}
