/*
 * Lets a member invite another to move his city beside an alliance building. Each player's inbox
 * holds one invitation: inviting fills it, a login tells it again, and accepting or
 * `endInvitation` empties it. An acceptance settles all doubts about time, marches and place
 * before it takes an item or gold, and only then moves the city.
 */
import { KIND } from '#/content/tables/goods/newItem'
import type { Position } from '#/protocol/core'
import { SETTING } from '@/core/const/settings'
import { DAY } from '@/core/const/time'
import { pointIdOf, sameCoord } from '@/core/world'
import { AllianceAuthorityType } from '@/data/alliance/AllianceCommon'
import { spend } from '../bag/stock'
import type { Answers } from '../core/Feature'
import { type Player, slice } from '../core/Player'
import { CHANGED, must, Refusal } from '../core/refusals'
import { setting } from '../core/settings'
import { mustHaveSeen } from '../core/sight'
import { seconds } from '../core/time'
import { useOrBuy } from '../shop/useOrBuy'
import { cityOf } from '../world/cities/City'
import { CITY_MOVED, moveCity, ROOM } from '../world/cities/settling'
import { firstAround } from '../world/map/places'
import { worldOf } from '../world/World'
import { playerInfoOf } from './info'
import { partsOf } from './parts'
import { allianceWithRight, memberOf, ownAlliance } from './rights'

/** Seconds for which an invitation holds. */
const LIFE = 3 * DAY
const ALLIANCE_MOVE = setting(SETTING.allianceMoveItem)
const CITY_MOVE = setting(SETTING.cityMoveItem)
/** The `type` of an acceptance. */
const PAYS_WITH = { allianceMove: 1, cityMove: 2, gold: 3 }

/**
 * `time` is the second of the inviting; the end of the invitation is reckoned from it.
 */
interface Invitation {
  host: Player
  place: Position
  time: number
}

/** The latest invitation to move beside one of the alliance's buildings. */
export const inboxOf = slice(() => ({ invitation: null as Invitation | null }))

/** Sends the player his invitation, if he has one. At a login his client only keeps it. */
export function tellInvitation(player: Player, login: 0 | 1): void {
  const { invitation } = inboxOf(player)
  if (!invitation) return
  const { host, place, time } = invitation
  const playerInfo = playerInfoOf(host)
  player.push('PUSH_ALLIANCE_MOVE_INVITE', {
    uid: host.uid,
    playerInfo,
    pointId: pointIdOf(place),
    time,
    login,
  })
}

/** With a place, only an invitation to that one ends. */
export function endInvitation(player: Player, place?: Position): void {
  // Does nothing without an invitation, or when the given place is another one, so a newer
  // invitation elsewhere survives. The push with uid 0 takes back the one told before.
  const { invitation } = inboxOf(player)
  if (!invitation || (place && !sameCoord(invitation.place, place))) return
  inboxOf(player).invitation = null
  player.push('PUSH_ALLIANCE_MOVE_INVITE', { uid: 0, login: 0 })
}

export const invitationAnswers = {
  ALLIANCE_MOVE_INVITE({ player, params }) {
    const alliance = allianceWithRight(player, AllianceAuthorityType.Invite)
    const guest = memberOf(alliance, params.uid)
    // Asks each part for the building and takes the first place found; parts that don't know the
    // id add nothing.
    const [place] = partsOf(alliance).flatMap(part => part.placeOfBuilding?.(alliance, params.buildId) ?? [])
    must(place && guest !== player, CHANGED)
    // Replaces an earlier invitation, even one that still holds.
    inboxOf(guest).invitation = { host: player, place: { x: place.x, y: place.y }, time: seconds() }
    tellInvitation(guest, 0)
    return { ret: 1 }
  },

  ALLIANCE_MOVE_ACCEPT({ player, params: { type }, server, push }) {
    ownAlliance(player)
    const { invitation } = inboxOf(player)
    // Over at exactly 259200 seconds; one second earlier it still holds.
    if (!invitation || invitation.time + LIFE <= seconds()) throw new Refusal('alliance_invite_over')
    mustHaveSeen(invitation.time)
    const [world, city] = [worldOf(server), cityOf(player)]
    if (!city.place) throw new Refusal('alliance_no_city')
    if (world.marches.of(player).length > 0) throw new Refusal('101151')
    // Comes before the search below, which asks about the tiles around this place.
    world.unfold({ ...invitation.place, ...ROOM })
    const place = firstAround(invitation.place, at => world.tiles.isFree(at, city.area, city))
    // Distance in square rings: from (10, 10), the point (13, 12) lies in ring max(3, 2) = 3. A
    // city already in ring 3 may move to ring 2, but not to another spot in ring 3.
    const ring = ({ x, y }: Position) =>
      Math.max(Math.abs(x - invitation.place.x), Math.abs(y - invitation.place.y))
    must(ring(place) < ring(city), 'alliance_no_nearer')
    // Nothing is spent until the checks above have passed. Only type 1 takes the alliance item;
    // the others use the city item, and type 3 alone allows gold for it.
    if (type === PAYS_WITH.allianceMove) spend(player, 'items', ALLIANCE_MOVE, 1)
    else useOrBuy(player, CITY_MOVE, KIND.cityMove, type === PAYS_WITH.gold)
    // Runs before `moveCity`, while the city still has its old place.
    world.marches.turnBackFrom(city, CITY_MOVED)
    moveCity(world, player, place)
    push('PUSH_OWNER_WORLD_POINT_INFO', place)
    endInvitation(player)
    return place
  },
} satisfies Answers
