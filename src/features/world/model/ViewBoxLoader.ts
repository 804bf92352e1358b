import type { ParamsOf, ReplyOf } from '#/protocol'
import { send } from '@/core/const/messages/WorldMapMsgs'
import { sameCoord } from '@/core/world'
import { eachEntry } from '@/data/store'
import { clearTimer, host, setTimer } from '@/engine'
import { NET, RequestId } from '@/net'
import { MARCHES } from '../marches/Marches'
import { TERRITORY } from '../territory/Territory'
import { InitMapState } from '../WorldMapCommon'
import type { ViewBox } from './WorldGrid'
import type { WorldMapModel } from './WorldMapModel'

type Box = Omit<ViewBox, 'timestamp'>
type Area = ParamsOf<'GET_TERRITORY_INFO'>

/** Milliseconds between two requests, and between two for nearly the same box. */
const PAUSE = 800
const PAUSE_NEARBY = 1500
/** Coordinates within which a box is nearly the same. */
const NEARBY = { x: 5, y: 9 }
/** The server is asked for more than the view. */
const MARGIN = 1.5

/** Asks the server for the part of the map around the camera, and writes the answer into the model. */
export class ViewBoxLoader {
  /** Counts the visits to the map, so that the answers of an earlier one are dropped. */
  private visit = 0
  private postponed: number | undefined
  /** The box that is to be asked for after the pause. */
  private awaited: Box | undefined

  constructor(private readonly model: WorldMapModel) {}

  load(box: Box, ended?: () => void): void {
    const last = this.model.lastUpdateInfo
    const now = host().now()
    const age = last.timestamp > 0 ? now - last.timestamp : Number.POSITIVE_INFINITY
    this.dropPostponed()
    const pause = isNearby(box, last) ? PAUSE_NEARBY : PAUSE
    if (age < pause) {
      // The camera may rest there from now on, as after a jump or a zoom: nobody would ask again.
      if (pause === PAUSE || isLarger(box, last)) {
        this.awaited = box
        this.postponed = setTimer(() => this.load(box), pause - age)
      }
      return
    }
    this.model.lastUpdateInfo = { ...box, timestamp: now }
    this.ask(box, true, ended)
  }

  /** Asks again, however recent the last request is. */
  reload(ended: () => void): void {
    const { timestamp, ...last } = this.model.lastUpdateInfo
    if (timestamp === 0) return ended()
    this.model.lastUpdateInfo.timestamp = 0
    this.load(this.awaited ?? last, ended)
  }

  private ask(box: Box, mayRepeat: boolean, ended?: () => void) {
    const { centerCoord, serverId, width, height } = box
    const { x, y } = centerCoord
    const area = { x, y, k: serverId, width: Math.floor(MARGIN * width), height: Math.floor(MARGIN * height) }
    const { visit } = this
    const { timestamp } = this.model.lastUpdateInfo
    const askedAt = host().now()
    NET.send(RequestId.GET_WORLD_INFO, { ...area, marchInfo: true }, ({ data }) => {
      ended?.()
      if (visit !== this.visit) return
      if (data) return this.apply(data, area, askedAt)
      // While the camera rests, nobody else would ask for this part again.
      const isNewest = timestamp === this.model.lastUpdateInfo.timestamp && this.postponed === undefined
      if (mayRepeat && isNewest) this.postponed = setTimer(() => this.ask(box, false), PAUSE_NEARBY)
    })
  }

  forget(): void {
    this.visit++
    this.dropPostponed()
    this.model.lastUpdateInfo.timestamp = 0
  }

  private apply({ pointList, marchList }: ReplyOf<'GET_WORLD_INFO'>, area: Area, askedAt: number) {
    const { model } = this
    eachEntry(pointList, 'pointList', point => model.updateTileInfo(point))
    if (pointList) model.dropUnlisted(area, askedAt)
    eachEntry(marchList, 'marchList', marchInfo => MARCHES.worldMarchDataHandler({ marchInfo }))
    for (const id of model.entities.keys()) model.clearExpiredTileInfo(id)
    if (model.initMapState === InitMapState.Asked) model.initMapState = InitMapState.Answered
    send('WorldMapDataOnLoad')
    loadTerritory(area)
  }

  private dropPostponed() {
    if (this.postponed !== undefined) clearTimer(this.postponed)
    this.postponed = undefined
    this.awaited = undefined
  }
}

/** A known square that the reply leaves out was removed while the line was down, so its push never came. */
function loadTerritory(area: Area) {
  const known = TERRITORY.within(area)
  NET.send(RequestId.GET_TERRITORY_INFO, area, ({ data }) => {
    if (!data?.infos) return
    const { infos } = data
    const removed = known.filter(square => !infos.some(info => sameCoord(info, square)))
    TERRITORY.UpdateAllianceTerritory(removed, true)
    TERRITORY.UpdateAllianceTerritory(infos, false)
  })
}

/** The camera sees more than it did. */
export const isLarger = (box: Pick<Box, 'width' | 'height'>, last: Box): boolean =>
  box.width > last.width || box.height > last.height

const isNearby = (box: Box, last: Box) =>
  Math.abs(box.centerCoord.x - last.centerCoord.x) < NEARBY.x &&
  Math.abs(box.centerCoord.y - last.centerCoord.y) < NEARBY.y &&
  box.width <= MARGIN * last.width &&
  box.height <= MARGIN * last.height
