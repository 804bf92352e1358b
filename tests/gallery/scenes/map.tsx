/*
 * Builds an island with 72 tanks in a sea of moving waves, which can be panned and pinched. Each
 * tank keeps its picture, shadow and sign together in one node, while the shadow and the sign are
 * marked for other layers. The nodes for those layers are published through static fields when the
 * island loads, and their place among the world's children decides what is drawn over what.
 */
import {
  BuildViewFacade,
  FWSMultiTouchComponent,
  VirtualLayer,
  VirtualNode,
  VirtualNodeLayer,
  WaterComponent,
} from '@/display/map'
import { Camera, Color, Node, prefab, ref, SpriteAtlas, Widget } from '@/engine'
import { Home } from '../look/Board'
import { drawn, INK, plate, shade } from '../look/paint'
import { coin, paper, shadow, tank } from '../look/pictures'
import { Line, Picture, Plate } from '../look/pieces'

const ACROSS = 2400
const UP = 3000

/** Pans, pinches and glides over an island; signs are drawn above all tanks, shadows below them. */
class Island extends FWSMultiTouchComponent {
  signs!: Node
  shadows!: Node

  override cpnLoad() {
    // These fields are static and so shared by whatever uses the facade, not owned by this island.
    BuildViewFacade.BuildUINode = this.signs
    BuildViewFacade.TileShadowNode = this.shadows
  }

  override cpnDestroy() {
    // Clears both fields, so that the nodes of a closed scene aren't held or used any longer.
    BuildViewFacade.BuildUINode = BuildViewFacade.TileShadowNode = null
  }
}

/**
 * Three plates lie within each other as outline, sand and grass. The slices of 78 leave 4 of the
 * 160 in the middle to stretch, so the round corners, up to a radius of 70, keep their shape at
 * 1940 by 2120.
 */
const meadow = () =>
  drawn(
    160,
    160,
    canvas => {
      plate(canvas, [0, 0, 160, 160], 70, INK)
      plate(canvas, [6, 6, 148, 148], 64, '#f0d28c')
      plate(canvas, [22, 20, 116, 112], 50, shade(canvas, 20, 132, ['#a8e05a', '#86cf45']))
    },
    { slice: [78, 78, 78, 78] },
  )

/** Three pictures of waves that wander. */
function sea(): SpriteAtlas {
  const atlas = new SpriteAtlas('sea')
  for (const step of [0, 1, 2]) {
    const frame = drawn(128, 128, canvas => {
      canvas.fillStyle = '#3f9be8'
      canvas.fillRect(0, 0, 128, 128)
      canvas.strokeStyle = '#8fd0ff'
      canvas.lineWidth = 6
      // Each step moves the lines right by 6 and makes them steeper. Even in the last step the
      // second line ends at 70 + 12 + 44 = 126, inside the tile of 128.
      for (const [x, y] of [
        [14, 34],
        [70, 96],
      ] as const)
        canvas.stroke(new Path2D(`M${x + 6 * step} ${y} q11 ${6 + 4 * step} 22 0 t22 0`))
    })
    // The names run from wave01 to wave03 and must agree with the prefix "wave" and the last index
    // 3 given to the WaterComponent.
    atlas.addSpriteFrame(`wave0${step + 1}`, frame)
  }
  return atlas
}

/**
 * Eight tanks to a row, 210 apart, and rows 190 apart from the top down: number 0 stands at -735,
 * 760 and number 71 at 735, -760. The hull follows the barrel and the turret, so it covers their
 * lower ends.
 */
const Tank = ({ number }: { number: number }) => (
  <Node x={((number % 8) - 3.5) * 210} y={(Math.floor(number / 8) - 4) * -190}>
    <VirtualNode />
    <Picture frame={shadow()} y={-28} scaleX={1.9} opacity={90}>
      <VirtualNodeLayer layer={VirtualLayer.TileShadow} offY={-28} />
    </Picture>
    <Picture frame={tank.barrel()} x={62} y={34} />
    <Picture frame={tank.turret()} x={4} y={38} />
    <Picture frame={tank.hull()} />
    <Plate frame={paper()} width={112} height={50}>
      <VirtualNodeLayer layer={VirtualLayer.BuildUI} offY={94} />
      <Picture frame={coin()} x={-30} scale={0.42} />
      <Line text={String(number + 1)} x={18} width={60} size={26} />
    </Plate>
  </Node>
)

export default prefab(() => {
  const world = ref(Node)
  const camera = ref(Camera)
  // The shadows node is placed before the tanks and the signs node after them, and later siblings
  // are drawn on top. Moving either one changes what covers what.
  const [signs, shadows] = [ref(Node), ref(Node)]
  return (
    <Node name="Canvas">
      <Widget left={0} right={0} top={0} bottom={0} />
      <Node name="map">
        <Widget left={0} right={0} top={0} bottom={0} />
        <Island containerNode={world} camera={camera} signs={signs} shadows={shadows} />
        <Node ref={world} name="world" width={ACROSS} height={UP}>
          <Node name="sea" x={-ACROSS / 2} y={-UP / 2} width={ACROSS} height={UP}>
            <WaterComponent spriteAtlas={sea()} spriteFrameName="wave" lastFrameIndex={3} />
          </Node>
          <Plate frame={meadow()} width={1940} height={2120} />
          <Node ref={shadows} />
          {Array.from({ length: 72 }, (_, number) => (
            <Tank number={number} />
          ))}
          <Node ref={signs} />
          <Node>
            <Camera ref={camera} subject={world} backgroundColor={Color.fromHex('3f9be8')} />
          </Node>
        </Node>
      </Node>
      <Home />
    </Node>
  )
})
