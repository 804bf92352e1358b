// Monsters that a player calls up beside his city with an item. Each takes a rally.
import { LURED_MONSTER, REFUGEE_CAMP } from '#/content/tables/world/groups'
import monster from '#/content/tables/world/monster'
import monster_group from '#/content/tables/world/monster_group'
import type { Position } from '#/protocol/core'
import { WorldMapEntityType } from '@/core/world'
import type { ItemUse } from '../bag/using'
import { type Player, slice } from '../core/Player'
import { Refusal } from '../core/refusals'
import { at, seconds } from '../core/time'
import { progressOf } from '../player/progress'
import { HEAD_START, RallyBoss } from '../rallies/bosses'
import { cityOf } from '../world/cities/City'
import { firstAround } from '../world/map/places'
import { worldOf } from '../world/World'

/** Most summoned monsters of each kind that one player has at a time. */
const MOST = 5
/** The part of the map around the city that is stocked before a place is chosen. */
const SURROUNDINGS = { width: 12, height: 16 }

/** The highest level of the group that the player has outgrown, or else its lowest. */
function levelFor(player: Player, group: number): number {
  const levels = monster.rows.filter(row => row.group_id === group).map(({ level }) => level)
  return levels.findLast(level => level <= progressOf(player).level - HEAD_START) ?? levels[0]!
}

class Summoned extends RallyBoss {
  override readonly leavesAt: number

  constructor(
    place: Position,
    readonly owner: Player,
    override readonly type: WorldMapEntityType,
    override readonly group: number,
  ) {
    super(place, levelFor(owner, group))
    this.leavesAt = seconds() + monster_group.row(group).life_time
  }

  /** Anybody may take on a lured monster, but only its finder a camp. */
  override admit(leader: Player): void {
    if (this.group !== REFUGEE_CAMP) super.admit(leader)
    else if (leader !== this.owner) throw new Refusal('Refugee_008')
  }

  /** The owner has paid with his item, so the day's limit doesn't apply to him. */
  override pays(member: Player): boolean {
    return member === this.owner || super.pays(member)
  }

  override describe() {
    const { group: bossId, leavesAt: expireTime, owner } = this
    return { m: { ...super.describe().m, bossId, expireTime, uid: owner.uid } }
  }
}

const summonedBy = slice(() => new Set<Summoned>())

const standing = (player: Player, group: number) =>
  [...summonedBy(player)].filter(one => one.group === group && worldOf(player.server).tiles.has(one))

export const campsOf = (player: Player): Position[] =>
  standing(player, REFUGEE_CAMP).map(({ x, y }) => ({ x, y }))

/** The push takes the player's map to the last monster that has appeared. */
const summoning =
  (
    type: WorldMapEntityType,
    group: number,
    push: 'PUSH_FIND_REFUGEECAMP' | 'PUSH_ITEM_GET_MONSTER',
  ): ItemUse =>
  ({ player, server, amount }) => {
    const [world, { place: home }] = [worldOf(server), cityOf(player)]
    if (!home) throw new Refusal('summon_no_city')
    if (standing(player, group).length + amount > MOST) throw new Refusal('summon_too_many', MOST)
    world.unfold({ ...home, ...SURROUNDINGS })
    let place = home
    for (let i = 0; i < amount; i++) {
      place = firstAround(home, one => world.wilds.hasRoom(one))
      const tile = new Summoned(place, player, type, group)
      summonedBy(player).add(tile)
      world.tiles.put(tile)
      at(tile.leavesAt, () => {
        summonedBy(player).delete(tile)
        world.tiles.remove(tile)
      })
    }
    player.push(push, place)
    return {}
  }

export const findCamp = summoning(WorldMapEntityType.RefugeeCamp, REFUGEE_CAMP, 'PUSH_FIND_REFUGEECAMP')
export const lureMonster = summoning(
  WorldMapEntityType.ItemGetMonster,
  LURED_MONSTER,
  'PUSH_ITEM_GET_MONSTER',
)
