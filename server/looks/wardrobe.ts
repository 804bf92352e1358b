// What a player owns and wears. What he wears lies on his city and in his profile, where others read it.
import type { HeadFrames, Nameplates, Owned, Skins } from '#/protocol/looks'
import { type Player, slice } from '../core/Player'
import { Refusal } from '../core/refusals'
import { at, seconds } from '../core/time'
import { tellFriends } from '../friends/friendships'
import { tellChanges } from '../home/changes'
import { profileOf } from '../profile/feature'
import { cityOf } from '../world/cities/City'
import { showCity } from '../world/cities/settling'
import { worldOf } from '../world/World'

export const LOOK_KINDS = ['castle', 'plate', 'march', 'frame'] as const
export type LookKind = (typeof LOOK_KINDS)[number]

export const PERMANENT = -1
export const DEFAULT_LOOK = 0
/** The cells that a castle with a skin covers. */
const SKINNED_AREA = 4

/** When each look ends, in seconds. A look that has ended stays listed, as it does in the client's store. */
const wardrobeOf = slice(() => {
  const ends = () => new Map([[DEFAULT_LOOK, PERMANENT]])
  return { castle: ends(), plate: ends(), march: ends(), frame: ends() }
})

/** The looks for good that the player wore last: he wears them again when a lent one ends. */
const putAside = slice(() => new Map<LookKind, number>())

export const endOf = (player: Player, kind: LookKind, id: number): number =>
  wardrobeOf(player)[kind].get(id) ?? 0

export function owns(player: Player, kind: LookKind, id: number): boolean {
  const end = endOf(player, kind, id)
  return end === PERMANENT || end > seconds()
}

export const ownedLooks = (player: Player, kind: LookKind): number[] =>
  [...wardrobeOf(player)[kind].keys()].filter(id => owns(player, kind, id))

const CITY_FIELDS = { castle: 'skinId', plate: 'plateId', march: 'marchSkin' } as const

export const wornLook = (player: Player, kind: LookKind): number =>
  kind === 'frame' ? profileOf(player).headFrame : cityOf(player)[CITY_FIELDS[kind]]

/** Puts a look on without any check, and tells nobody. */
export function dress(player: Player, kind: LookKind, id: number): void {
  const before = wornLook(player, kind)
  if (endOf(player, kind, before) === PERMANENT) putAside(player).set(kind, before)
  if (kind === 'frame') profileOf(player).headFrame = id
  else cityOf(player)[CITY_FIELDS[kind]] = id
}

/** Adds a look and tells nobody. A look that the player owns for longer keeps its time. */
export function addLook(player: Player, kind: LookKind, id: number, endTime = PERMANENT): void {
  const before = endOf(player, kind, id)
  if (before === PERMANENT || (endTime !== PERMANENT && endTime <= before)) return
  wardrobeOf(player)[kind].set(id, endTime)
  if (endTime !== PERMANENT) awaitEnd(player, kind, id, endTime)
}

/** Gives a look until the second `endTime`, or for good. The player puts it on himself. */
export function giveLook(player: Player, kind: LookKind, id: number, endTime = PERMANENT): void {
  addLook(player, kind, id, endTime)
  pushLooks(player, kind)
  tellChanges(player)
}

export function wear(player: Player, kind: LookKind, id: number): void {
  if (!owns(player, kind, id)) throw new Refusal('skin_not_owned')
  const world = worldOf(player.server)
  const city = cityOf(player)
  const needsRoom = kind === 'castle' && id !== DEFAULT_LOOK && city.place
  if (needsRoom && !world.tiles.isFree(city, SKINNED_AREA, city)) throw new Refusal('skin_013')
  dress(player, kind, id)
  showCity(world, player)
  if (kind === 'frame') tellFriends(player)
  pushLooks(player, kind)
  tellChanges(player)
}

function awaitEnd(player: Player, kind: LookKind, id: number, endTime: number) {
  at(endTime, () => {
    // A look that was prolonged meanwhile has a timer of its own.
    if (endOf(player, kind, id) !== endTime) return
    if (wornLook(player, kind) === id) wear(player, kind, putAside(player).get(kind) ?? DEFAULT_LOOK)
    else giveLook(player, kind, id, endTime)
  })
}

// ── as the client is told ──

const listOf = <Key extends string>(player: Player, kind: LookKind, key: Key) =>
  [...wardrobeOf(player)[kind]].map(([id, endTime]) => ({ [key]: id, endTime }) as Owned<Key>)

export const skinsOf = (player: Player, kind: 'castle' | 'march'): Skins => ({
  useId: wornLook(player, kind),
  list: listOf(player, kind, 'skinId'),
})

export const nameplatesOf = (player: Player): Nameplates => ({
  userPlateId: wornLook(player, 'plate'),
  nameplates: listOf(player, 'plate', 'plateId'),
})

export const headFramesOf = (player: Player): HeadFrames => ({
  headframeId: wornLook(player, 'frame'),
  headframe: listOf(player, 'frame', 'headFrameId'),
})

export function pushLooks(player: Player, kind: LookKind): void {
  if (kind === 'castle') player.push('PUSH_CASTLE_FACE_CHANGE', skinsOf(player, kind))
  else if (kind === 'march') player.push('PUSH_CASTLE_ARMYLINE_CHANGE', skinsOf(player, kind))
  else if (kind === 'plate') player.push('PUSH_CASTLE_NAMEPLATE_CHANGE', nameplatesOf(player))
  else player.push('PUSH_HEADFRAMES_CHANGE', headFramesOf(player))
}
