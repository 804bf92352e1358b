import type { ServerMarch } from '#/protocol/marches'
import { GameDefine } from '@/core/const'
import type { Player } from '../../core/Player'
import { CHANGED, must, Refusal } from '../../core/refusals'
import { mustHaveSeen } from '../../core/sight'
import { withEffects } from '../../player/buffs'
import { useEnergy } from '../../player/energy'
import { cityOf } from '../cities/City'
import { dropShield } from '../cities/shield'
import type { Tile } from '../map/Tiles'
import { type Box, touches } from '../map/Viewers'
import type { World } from '../World'
import type { Errand } from './Errand'
import { March, type Orders } from './March'
import { setAway } from './troops'

const { MarchState, BuffType } = GameDefine

/** Marches that a player may have out before research. */
export const MARCH_SLOTS = 2
const NO_SLOT = '101145'

/** All marches that are out, and who is told of each. */
export class Marches {
  /** The marches, each with the other players whose clients hold its record. They hear of it until it is home. */
  private readonly audiences = new Map<March<any>, Set<Player>>()
  private lastId = 0

  constructor(
    private readonly world: World,
    private readonly errands: Partial<Record<GameDefine.MarchType, Errand>>,
  ) {}

  get all(): March[] {
    return [...this.audiences.keys()]
  }

  of(player: Player): March[] {
    return this.all.filter(({ owner }) => owner === player)
  }

  /** The marches that are on their way to a tile or stay there. */
  to(tile: Tile): March[] {
    return this.all.filter(({ target, state }) => target === tile && state !== MarchState.RETURNING)
  }

  stayingAt(tile: Tile): March[] {
    return this.to(tile).filter(march => march.isStaying)
  }

  attackersOf(player: Player): Player[] {
    return [...new Set(this.all.filter(march => march.threatens === player).map(({ owner }) => owner))]
  }

  /** The errand that a rally does at this tile, with the type of its marches. */
  rallyErrandFor(tile: Tile): [GameDefine.MarchType, Errand] | undefined {
    const found = Object.entries(this.errands).find(([, errand]) => errand.rally && errand.accepts(tile))
    return found && [Number(found[0]), found[1]]
  }

  /** Checks and pays for a march, and sends it off. Without `own`, its type names the errand. */
  start<Target extends Tile>(orders: Orders<Target>, own?: Errand<Target>): March<Target> {
    const march = this.prepare(orders, own)
    march.setOut()
    return march
  }

  /** Starts a march that waits at home first. The caller goes on with `stay` or `setOut`. */
  prepare<Target extends Tile>(orders: Orders<Target>, own?: Errand<Target>): March<Target> {
    const { owner, target, type, force } = orders
    const errand = own ?? (this.errands[type] as Errand<Target> | undefined)
    must(cityOf(owner).place && errand?.accepts(target) && errand.rally !== 'only', CHANGED)
    const slots = Math.floor(withEffects(owner, BuffType.MarchSize, MARCH_SLOTS))
    if (this.of(owner).length >= slots) throw new Refusal(NO_SLOT)
    const terms = errand!.check(owner, target, this.world)
    useEnergy(owner, terms.energy ?? 0)
    const losesShield = terms.endsShield && cityOf(owner).isShielded
    // What stood there when he tapped may have asked neither for a fight nor for his shield.
    if (terms.victim || losesShield) mustHaveSeen(this.world.tiles.changeOf(target))
    if (terms.endsShield) dropShield(this.world, owner)
    setAway(owner, force, true)
    const march = new March(this.world, ++this.lastId, orders, errand!, terms)
    this.audiences.set(march, new Set())
    return march
  }

  /**
   * Sends home the marches to a tile, the garrison there, and the rallies that gather in it. Their owners read the
   * reason.
   */
  turnBackFrom(tile: Tile, reason: string): void {
    const gathering = this.all.filter(march => !march.hasSetOut && cityOf(march.owner) === tile)
    for (const march of [...gathering, ...this.to(tile)]) march.turnBack(reason)
  }

  /** The records of the player's own marches, and of all others that may cross the box. */
  showTo(player: Player, box: Box): ServerMarch[] {
    const shown = this.all.filter(({ owner, from, to }) => owner === player || touches(box, from, to))
    for (const march of shown) this.audiences.get(march)!.add(player)
    return shown.map(march => march.record)
  }

  /** Pushes a march's record to all whom it concerns. A march that is home is then forgotten. */
  tell(march: March<any>): void {
    const { owner, record, terms } = march
    const audience = this.audiences.get(march)!
    if (march.state === MarchState.ARRIVED_HOME) this.audiences.delete(march)
    owner.push('USER_MARCH_INFO', { marchInfo: record })
    for (const viewer of this.world.viewers.of(march.from, march.to)) audience.add(viewer)
    for (const [viewer] of this.world.viewers.all)
      if (viewer !== owner && audience.has(viewer)) viewer.push('MARCH_INFO', record)
    if (terms.victim) {
      const attackState = Number(this.attackersOf(terms.victim).includes(owner))
      terms.victim.push('PUSH_ATTACK_ARMIES', { uid: owner.uid, attackState })
    }
  }
}
