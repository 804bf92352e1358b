import type { ServerMarch } from '#/protocol/marches'
import { type Coord, MarchState, type MarchType } from '@/core/world'
import type { Node, Point } from '@/engine'
import { MARCH_ENDTIME_DELAY } from '../WorldMapCommon'

const MOST_AVATARS = 5

/** The way that an army goes now, out or home. Positions are map pixels, times server seconds. */
export interface MarchLeg {
  screenStartX: number
  screenStartY: number
  screenEndX: number
  screenEndY: number
  beginTime: number
  endTime: number
}

/** A march as the client keeps it. The record of one march stays the same object for as long as it is known. */
export interface MarchRecord extends MarchLeg {
  marchId: string
  marchType: MarchType
  marchState: MarchState
  marchStartTime: number
  marchArrive: number
  returnStartTime: number
  returnArriveTime: number
  begin_bx: number
  begin_by: number
  begin_bk: number
  target_tx: number
  target_ty: number
  target_tk: number
  /** Name of its owner. */
  name: string
  uid: number
  aid: number
  /** The target's table row. */
  itemId?: number
  gatherStartTime?: number
  armyLoad?: number
  /** Amount a second. */
  gatherSpeed?: number
  fire?: number
  deploy?: number
  /** The members of a rally; 0 for other marches. */
  members: number
  avatars: string[]
  armySkin?: number | string
  marchSkin?: number
  /** The march is overdue and stays hidden until the server reports it again. */
  clientDelayMark?: boolean
  /** While the army is drawn. */
  armyNode?: Node
}

/** `positionOf` gives the middle of what stands on a tile. */
export function marchRecordOf(
  march: ServerMarch,
  positionOf: (tile: Coord, serverId: number) => Point,
): MarchRecord {
  const { begin, target, marchStartTime, marchArrive, returnStartTime, returnArriveTime, mc } = march
  const isRally = typeof mc === 'number'
  const home = positionOf({ x: begin.bx, y: begin.by }, begin.bk)
  const goal = positionOf({ x: target.tx, y: target.ty }, target.tk)
  return {
    marchId: String(march.marchId),
    marchType: march.marchType,
    marchState: march.state,
    marchStartTime,
    marchArrive,
    returnStartTime,
    returnArriveTime,
    begin_bx: begin.bx,
    begin_by: begin.by,
    begin_bk: begin.bk,
    target_tx: target.tx,
    target_ty: target.ty,
    target_tk: target.tk,
    name: march.name,
    uid: Number(march.uid),
    aid: march.aid ?? 0,
    itemId: target.itemId,
    gatherStartTime: march.gatherStartTime,
    armyLoad: march.armyLoad,
    gatherSpeed: march.gatherspeed,
    fire: march.fire,
    deploy: march.deploy,
    members: isRally ? mc : 0,
    avatars: isRally ? avatarsOf(march) : [],
    // A later record without skins leaves the known ones.
    ...(march.armySkin ? { armySkin: march.armySkin } : {}),
    ...(march.marchSkin == null ? {} : { marchSkin: march.marchSkin }),
    ...(march.state === MarchState.RETURNING
      ? // After a recall the leg begins in the past, so that the army stands where it has turned.
        leg(goal, home, returnStartTime - Math.max(0, marchArrive - returnStartTime), returnArriveTime)
      : leg(home, goal, marchStartTime, marchArrive)),
  }
}

const leg = (start: Point, end: Point, beginTime: number, arrival: number): MarchLeg => ({
  screenStartX: start.x,
  screenStartY: start.y,
  screenEndX: end.x,
  screenEndY: end.y,
  beginTime,
  endTime: arrival + MARCH_ENDTIME_DELAY,
})

const avatarsOf = ({ av = '', mavs }: ServerMarch) =>
  [av, ...(mavs ?? [])].filter(address => address?.trim()).slice(0, MOST_AVATARS)

export const startOf = (leg: MarchLeg): Point => ({ x: leg.screenStartX, y: leg.screenStartY })
export const endOf = (leg: MarchLeg): Point => ({ x: leg.screenEndX, y: leg.screenEndY })
