import { terrain, terrainFiles } from '#/content/terrain'
import type { ParamsOf } from '#/protocol'
import type { MapPoint } from '#/protocol/worldPoints'
import { PROCE } from '@/boot/modes'
import { type Coord, MarchState, MarchType, pointIdOf, tileCentre, WorldMapEntityType } from '@/core/world'
import { DATA } from '@/data'
import { director, FakeHost, handleDownloads, host, installHost, screen, stage } from '@/engine'
import { WMM } from '@/features/world/model/WorldMapModel'
import { WorldMapComponent } from '@/features/world/scene/WorldMapComponent'
import { InitMapState } from '@/features/world/WorldMapCommon'
import { NET, RequestId } from '@/net'
import { FRAME, type Result, timeSides } from './Bench'
import { countNodes, untilCalm } from './calm'
import { fullIsland, panning } from './fullIsland'
import { finish, inFives } from './manySprites'

const HOME = { x: 60, y: 60 }
const MOST_DRAW_CALLS = 30
/** The circle of a pan, and its pixels a frame. */
const [RADIUS, STEP] = [500, 12]

type Island = Awaited<ReturnType<typeof fullIsland>>

/** One open tile in five holds a city, a monster or a mine. */
function pointAt({ x, y }: Coord): MapPoint[] {
  const kind = (x * 7 + y * 11) % 15
  if ((x + y) % 2 !== 0 || kind > 2 || !terrain.isOpenGround(x, y)) return []
  const id = pointIdOf({ x, y })
  const playerInfo = JSON.stringify({ username: `Player ${id}` })
  const content = [
    { pointType: WorldMapEntityType.City, p: { pid: id, level: 1 + (id % 30), playerInfo } },
    { pointType: WorldMapEntityType.Monster, m: { itemId: 1 + (id % 3), level: -(id % 7) } },
    { pointType: WorldMapEntityType.Resource, r: { itemId: 101, ownerId: '0' } },
  ][kind]!
  return [{ k: 1, x, y, id, ...content }]
}

function pointsIn({ x, y, width, height }: ParamsOf<'GET_WORLD_INFO'>): MapPoint[] {
  const points: MapPoint[] = []
  for (let v = y - height - 10; v <= y + height + 10; v++)
    for (let u = x - width - 8; u <= x + width + 8; u++) points.push(...pointAt({ x: u, y: v }))
  return points
}

/** Slow marches on lines all over the circle of the pan. */
export function marchesAround(count: number) {
  const now = DATA.ServerTime
  const near = (n: number) => {
    const x = HOME.x - 10 + ((n * 7) % 21)
    return [x, HOME.y - 16 + 2 * ((n * 5) % 17) + (x % 2)] as const
  }
  return Array.from({ length: count }, (_, i) => {
    const [[bx, by], [tx, ty]] = [near(i), near(3 * i + 1)]
    return {
      marchId: i + 1,
      uid: 1000 + i,
      name: `Player ${i}`,
      marchType: MarchType.ATTACK_MONSTER,
      state: MarchState.MARCHING,
      marchStartTime: now - 20 * i,
      marchArrive: now + 1200,
      begin: { bx, by, bk: 1 },
      target: { tx, ty, tk: 1 },
    }
  })
}

/** Leaves the island for a world map that a stand-in fills, ready for its frames one by one. */
export async function crowdedWorld({ view }: Island, marches: number) {
  handleDownloads('bin', ({ url }) => terrainFiles.get(url.slice(url.lastIndexOf('/') + 1)))
  const marchList = marchesAround(marches)
  const send = (id: RequestId, box: any, answer?: (reply: object) => void) => {
    if (id === RequestId.GET_WORLD_INFO) answer?.({ data: { pointList: pointsIn(box), marchList } })
  }
  Object.assign(NET, { send })
  DATA.UserData.updateWorldCoord(HOME)
  director.paused = false
  PROCE.Run(PROCE.World)
  const pause = (ms: number) => new Promise(resolve => setTimeout(resolve, ms))
  while (WMM.initMapState !== InitMapState.Drawn) await pause(100)
  // The clouds part, and the pictures come.
  await untilCalm()
  director.paused = true
  return { view, map: stage.scene!.getComponentInChildren(WorldMapComponent)! }
}

/** Each call moves the camera one step further on its circle, and draws a frame. */
export function circling(map: WorldMapComponent): () => void {
  const centre = tileCentre(HOME)
  let time = 0
  return () => {
    const turn = (++time * STEP) / RADIUS
    map.setViewport(centre.x + RADIUS * Math.cos(turn), centre.y + RADIUS * Math.sin(turn))
    director.frame(FRAME)
  }
}

/** A frame of the world map against one of the island, each panning in a circle. */
export async function panningWorld(): Promise<Result> {
  const island = await fullIsland()
  const home = timeSides(await panning(island)).ours
  const { view, map } = await crowdedWorld(island, 100)
  const { geometry, gl } = view.renderer
  const { draw } = geometry
  let [calls, mostCalls] = [0, 0]
  geometry.draw = (...values) => {
    mostCalls = Math.max(mostCalls, ++calls)
    return draw.apply(geometry, values)
  }
  const pan = circling(map)
  const ours = () => {
    calls = 0
    pan()
  }
  const world = timeSides(inFives({ ours, bare() {}, rest: () => finish(gl) })).ours
  if (mostCalls > MOST_DRAW_CALLS) throw new Error(`A frame of the world map took ${mostCalls} draw calls`)
  return { ratio: world / home, ours: world, bare: home }
}

/** What the map holds after a long journey against a short one. */
export async function roaming(): Promise<Result> {
  const { map } = await crowdedWorld(await fullIsland(), 0)
  const clock = new FakeHost(host().now())
  installHost(clock)
  const start = tileCentre(HOME)
  const step = screen.visible.width / map.camera.zoomRatio
  let screens = 0
  /** A screen a second: 50 to the right, then back on a lower row. */
  async function travel(until: number) {
    const nodes: number[] = []
    for (; screens < until; screens++) {
      const [row, column] = [Math.floor(screens / 50), screens % 50]
      map.setViewport(start.x + step * (row % 2 ? 49 - column : column), start.y - 3 * step * row)
      for (let frame = 0; frame < 10; frame++) {
        await clock.advance(0.1)
        director.frame(0.1)
      }
      nodes.push(countNodes(stage.scene!))
    }
    ;(globalThis as any).gc()
    // One view holds more than another; the fullest of the last ten counts.
    return {
      nodes: Math.max(...nodes.slice(-10)),
      memory: (performance as any).memory.usedJSHeapSize / 2 ** 20,
    }
  }
  const [short, long] = [await travel(10), await travel(200)]
  const growth = (['nodes', 'memory'] as const).map(of => ({
    ratio: long[of] / short[of],
    ours: long[of],
    bare: short[of],
  }))
  return growth.sort((a, b) => b.ratio - a.ratio)[0]!
}
