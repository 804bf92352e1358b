/*
 * Fills a square field with 10,000 soldier sprites in one batch layer and lays six roads over it
 * in a second one. Loading builds both texture sheets, creates the sprites once and keeps them in
 * arrays by index. Updates then reuse those sprites: a running time decides which rows are moved,
 * and the same time shifts the texture coordinates of the roads. The prefab supplies the two nodes
 * that hold the layers, with the roads after the field so that they come out on top.
 */
import { ManualBatchFactory, type SimulationSprite } from '@/display/batch'
import { FWSMultiTouchComponent } from '@/display/map'
import { Camera, Color, Node, prefab, ref, SpriteAtlas, SpriteFrame, Widget } from '@/engine'
import { Home } from '../look/Board'
import { drawn, INK, shade, solid } from '../look/paint'

const SIDE = 100
const STEP = 44
/** Rows that hop at the same time. */
const WAVE = 5
/**
 * At this speed the wave passes the 100 rows in about 7.1 seconds, and a hop of WAVE rows lasts
 * about 0.36 seconds.
 */
const ROWS_A_SECOND = 14
/** The length of a road. */
const MARCH = 1500

/** Tin soldiers in several coats, side by side in one texture. */
function soldiers(): SpriteAtlas {
  const coats = ['#ff7a58', '#6fb2f7', '#8fe05a', '#ffce52']
  const sheet = drawn(40 * coats.length, 52, canvas => {
    for (const [place, coat] of coats.entries()) {
      const body = new Path2D()
      body.roundRect(40 * place + 9, 20, 22, 26, 8)
      solid(canvas, body, shade(canvas, 18, 46, [coat, coat, INK]), 3)
      const head = new Path2D()
      head.arc(40 * place + 20, 14, 9, 0, 2 * Math.PI)
      solid(canvas, head, '#fff0c9', 3)
    }
  })
  const atlas = new SpriteAtlas('soldiers', sheet.texture)
  for (const place of coats.keys()) {
    // Must match the cells used while drawing: coat 2 is painted around x 100, and its rectangle
    // runs from 80 to 120.
    const rect = { x: 40 * place, y: 0, width: 40, height: 52 }
    atlas.addSpriteFrame(`soldier${place}`, new SpriteFrame(`soldier${place}`, sheet.texture, rect))
  }
  return atlas
}

/** A piece of road that repeats along a march. */
function road(): SpriteAtlas {
  const frame = drawn(48, 24, canvas => {
    canvas.strokeStyle = 'white'
    canvas.lineWidth = 7
    canvas.stroke(new Path2D('M14 5 l10 7 l-10 7'))
  })
  const atlas = new SpriteAtlas('road', frame.texture)
  atlas.addSpriteFrame('road', frame)
  return atlas
}

/** Ten thousand soldiers in one draw call; a wave runs through their rows, and roads flow over them. */
class Parade extends FWSMultiTouchComponent {
  field!: Node
  roads!: Node
  private readonly soldiers: SimulationSprite[] = []
  private readonly marches: SimulationSprite[] = []
  private time = 0

  override cpnLoad() {
    const army = ManualBatchFactory.creatorBatchLayer(soldiers(), this.field, SIDE * SIDE)
    for (let i = 0; i < SIDE * SIDE; i++) {
      const soldier = ManualBatchFactory.creatorSimulationSprite()
      // Coats change in blocks of ten by ten: soldier 2315 stands in row 23, column 15, so 2 + 1
      // gives soldier3. The remainder by 4 keeps the name within the four frames of the sheet.
      soldier.setSpriteFrameFileName(
        `soldier${(Math.floor(i / SIDE / 10) + Math.floor((i % SIDE) / 10)) % 4}`,
      )
      // The push comes before lift, because lift looks the sprite up in this array by its index.
      this.soldiers.push(soldier)
      this.lift(i, 0)
      army.add(soldier)
    }
    const lines = ManualBatchFactory.creatorBatchLayer(road(), this.roads, 8, true)
    for (const angle of [35, 80, 150, 215, 260, 330]) {
      const march = ManualBatchFactory.creatorSimulationSprite()
      march.setSpriteFrameFileName('road')
      // The anchor lies at the left end, halfway up, so that the rotation swings a road around its
      // start and not around its middle.
      march.setAnchor({ x: 0, y: 0.5 })
      march.setRotation(angle)
      march.setContentSize({ width: MARCH, height: 24 })
      this.marches.push(march)
      lines.add(march)
    }
  }

  override cpnUpdate(dt: number) {
    this.time += dt
    const front = this.time * ROWS_A_SECOND
    // One row more than hops, so that the last one comes down.
    for (let row = Math.ceil(front) - WAVE - 1; row < front; row++) {
      // Half a sine wave over WAVE rows: 2.5 rows behind the front gives the full 34. With the
      // front at 14.3, rows 10 to 14 are in the air, while row 9 is 5.3 behind, has a negative
      // sine and is set to 0.
      const height = 34 * Math.max(0, Math.sin((Math.PI * (front - row)) / WAVE))
      // SIDE is added before the remainder because rows start below zero: -5 becomes 95, and later
      // 103 becomes 3.
      const first = ((row + SIDE) % SIDE) * SIDE
      for (let i = first; i < first + SIDE; i++) this.lift(i, height)
    }
    // MARCH / 48 lays 31.25 pieces of road along each strip. The falling x makes the arrows travel
    // away from the anchored end, by 1.5 pieces a second.
    for (const march of this.marches)
      march.setUVCoord({ x: -1.5 * this.time, y: 0 }, { width: MARCH / 48, height: 1 })
  }

  /**
   * Sets the place from the index each time instead of adding to the old one, so repeated calls
   * don't drift. The half steps centre the field on its node: columns run from -2178 to 2178.
   */
  private lift(i: number, height: number) {
    this.soldiers[i]!.setPositon({
      x: ((i % SIDE) - SIDE / 2 + 0.5) * STEP,
      y: (Math.floor(i / SIDE) - SIDE / 2 + 0.5) * STEP + height,
    })
  }
}

export default prefab(() => {
  const [world, field, roads] = [ref(Node), ref(Node), ref(Node)]
  const camera = ref(Camera)
  return (
    <Node name="Canvas">
      <Widget left={0} right={0} top={0} bottom={0} />
      <Node name="map">
        <Widget left={0} right={0} top={0} bottom={0} />
        <Parade containerNode={world} camera={camera} field={field} roads={roads} />
        <Node ref={world} name="world" width={SIDE * STEP + 80} height={SIDE * STEP + 160}>
          <Node ref={field} />
          <Node ref={roads} />
          <Node>
            <Camera ref={camera} subject={world} backgroundColor={Color.fromHex('99d044')} />
          </Node>
        </Node>
      </Node>
      <Home />
    </Node>
  )
})
