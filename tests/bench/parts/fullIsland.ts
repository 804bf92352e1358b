/*
 * Brings up a fully built island in a small page and prepares it for benches that pan it or leave
 * it at rest. The login reply is furnished before the home scene opens; the scene then settles,
 * and the director is paused so that the benches can call for frames one by one. Panning is set
 * against bare sprites in a second renderer, and resting against that panning. The two sides of
 * panning share one clock, so each call moves on along the circle, whichever side makes it.
 */
import { Sprite as BareSprite, Texture as BareTexture, Container, Rectangle, WebGLRenderer } from 'pixi.js'
import area from '#/content/tables/island/area'
import { block } from '#/content/tables/island/grid'
import { GameTools } from '@/core/tools'
import {
  director,
  type Node,
  type Point,
  picture,
  point,
  Sprite,
  type SpriteFrame,
  screen,
  toLocal,
  toWorld,
} from '@/engine'
import { usePage } from '@/engine/device/browser'
import { startView } from '@/engine/view/startView'
import { HomeMap } from '@/features/home/map/HomeMap'
import { BLOCK } from '@/features/home/map/hideUnseen'
import { FRAME, type Sides } from './Bench'
import { countNodes, untilCalm } from './calm'
import { openHome } from './island'
import { finish, inFives } from './manySprites'

const SIDE = 28
/** How far a picture may reach into the view from outside. */
const EDGE = 100
/** A turn over the island, in pixels a frame. */
const STEP = 12

/** All land is unlocked and built up: some 65 buildings and 530 units. */
function furnish(reply: Record<string, any>) {
  // Taken as patterns before the lists are emptied, so the reply needs at least one building and
  // one unit.
  const [building, unit] = [reply.buildings[0], reply.armys[0]]
  Object.assign(reply, { buildings: [], armys: [], points: [], areaWars: [] })
  reply.areas = area.rows.map(({ id }) => id).join()
  let id = 0
  // The land is 14 by 14 plots, each two blocks a side. Where right + left is a multiple of 6, as
  // at (0, 6), stands one building, elsewhere four units: 65 buildings and 524 units.
  for (let right = 0; right < SIDE; right += 2)
    for (let left = 0; left < SIDE; left += 2) {
      // Counts up the id that buildings and units share. Callers read it for their kind before
      // this runs, so the first building gets kind 1701 and id 1.
      const place = (r: number, l: number) => {
        const { pos_x: x, pos_y: y } = block(right + r, left + l, 1, 1)
        return { id: ++id, x, y }
      }
      if ((right + left) % 6 === 0)
        reply.buildings.push({ ...building, buildingId: 1701 + (id % 9), ...place(0, 0) })
      else
        for (const [r, l] of [
          [0, 0],
          [0, 1],
          [1, 0],
          [1, 1],
        ] as const)
          reply.armys.push({ ...unit, armyId: 10001 + (id % 9), ...place(r, l) })
    }
}

/** The whole island, ready for its frames one by one. */
export async function fullIsland() {
  const frame = document.createElement('div')
  frame.style.cssText = 'width:64px;height:114px'
  document.body.append(frame)
  usePage()
  const view = await startView(frame)
  const scene = await openHome('rich', furnish)
  const map = scene.getComponentInChildren(HomeMap)!
  await untilCalm(() => countNodes(scene))
  // Paused only after the wait, since the scene needs running frames to settle.
  director.paused = true
  map.SceneOpenAniming = false
  map.setViewport(1972, -1421, 0.7)
  director.frame(0)
  return { view, map }
}

/** Panning round the middle of the island; and its pictures as plain sprites, shown by the blocks in view. */
export async function panning(island?: Awaited<ReturnType<typeof fullIsland>>): Promise<Sides> {
  const { view, map } = island ?? (await fullIsland())
  const camera = map.camera!
  const bareRenderer = new WebGLRenderer()
  await bareRenderer.init({ width: 64, height: 114, skipExtensionImports: true, antialias: true })
  const container = new Container()
  const sprites = allPictures(map)
  for (const sprite of sprites) container.addChild(sprite)
  const { zoomRatio } = camera
  const { width, height } = screen.visible
  // Canvas pixels for a unit of the island: with a visible width of 640 and a zoom of 0.7, 64 /
  // 640 * 0.7 is 0.07.
  const scale = (64 / width) * zoomRatio
  container.scale.set(scale)
  const [halfWidth, halfHeight] = [width / 2 / zoomRatio + EDGE, height / 2 / zoomRatio + EDGE]
  const [x, y] = [camera.node.x, camera.node.y]
  let time = 0
  let shownBlocks = ''
  /** A circle, so that things come and go on all sides. */
  const way = () => {
    // Arc over radius gives the angle: 12 / 500 is 0.024 radians, so a full circle takes some 262
    // calls.
    const turn = (++time * STEP) / RADIUS
    return { x: RADIUS * Math.cos(turn), y: RADIUS * Math.sin(turn) }
  }
  return inFives({
    ours() {
      const step = way()
      camera.node.setPosition(x + step.x, y + step.y)
      map.onViewportMove()
      director.frame(FRAME)
    },
    bare() {
      const step = way()
      // Puts the camera's place at the middle of the canvas. The island's y points up and the
      // renderer's down, hence the opposite signs.
      container.position.set(32 - scale * (x + step.x), (32 * height) / width + scale * (y + step.y))
      const [left, right] = blocksAround(x + step.x, halfWidth)
      const [bottom, top] = blocksAround(y + step.y, halfHeight)
      const blocks = `${left} ${right} ${bottom} ${top}`
      // The walk over all sprites is due only when the view reaches other blocks; the empty first
      // value makes the first step do it.
      if (blocks !== shownBlocks)
        for (const sprite of sprites)
          sprite.visible = sprite.x > left && sprite.x < right && -sprite.y > bottom && -sprite.y < top
      shownBlocks = blocks
      bareRenderer.render({ container })
    },
    rest() {
      finish(view.renderer.gl)
      finish(bareRenderer.gl)
    },
  })
}

/** The full island with nothing happening, in turns with panning it. */
export async function resting(): Promise<Sides> {
  const island = await fullIsland()
  const { ours: bare, rest } = await panning(island)
  // Panning comes back grouped in fives, so the idle frames are grouped too; otherwise one frame
  // would stand against five.
  const idle = inFives({ ours: () => director.frame(FRAME), bare() {} })
  return { ours: idle.ours, bare, rest }
}

const RADIUS = 500

/**
 * Widens a range outwards to whole blocks. If BLOCK were 200, 1415 to 2529 would become 1400 to
 * 2600.
 */
const blocksAround = (middle: number, reach: number) =>
  [Math.floor((middle - reach) / BLOCK) * BLOCK, Math.ceil((middle + reach) / BLOCK) * BLOCK] as const

/** All pictures of the island, the ground's tiles too, as sprites of the renderer in their places. */
function allPictures(map: HomeMap): BareSprite[] {
  const all: BareSprite[] = []
  const add = (frame: SpriteFrame, at: Point) => {
    const source = frame.texture?.source
    // A picture without a loaded source is left out, so the island must have settled before the
    // sprites are made.
    if (!source) return
    const { rect, texture } = frame
    const { resolution } = texture!
    // The rect is in units, the source in pixels: at resolution 2, a width of 50 cuts out 100
    // pixels, and the sprite's scale of 1 / 2 brings them back to 50.
    const [left, top, width, height] = [rect.x, rect.y, rect.width, rect.height].map(
      side => side * resolution,
    )
    const sprite = new BareSprite({
      texture: new BareTexture({
        source: BareTexture.from(source as HTMLCanvasElement).source,
        frame: new Rectangle(left, top, width, height),
      }),
      anchor: 0.5,
      scale: 1 / resolution,
    })
    sprite.position.set(at.x, -at.y)
    all.push(sprite)
  }
  const visit = (node: Node) => {
    // An inactive node hides its whole branch, so its children are skipped as well.
    if (!node.active) return
    const frame = node.getComponent(Sprite)?.spriteFrame
    if (frame) add(frame, toLocal(map.containerNode, toWorld(node, point())))
    for (const child of node.children) visit(child)
  }
  const tile = picture('texture/test/tile_new/hm_land1')
  for (let row = 0; row < map.H_COUNT; row++)
    for (let col = row % 2; col < map.W_COUNT; col += 2)
      if (map.getTileName(col, row)) add(tile, GameTools.getNodePos({ x: col, y: row }))
  // Comes after the tiles, because a container draws its children in order and the ground must lie
  // beneath.
  visit(map.containerNode)
  return all
}
