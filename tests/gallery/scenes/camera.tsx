/*
 * Lets a finger drag a camera over a large map and two keys change its zoom. The map node reports
 * touch moves to a component that shifts the camera's node, while the keys reach the same
 * component by the name of its method. Both paths work on the one camera.
 */
import { Camera, Color, Component, Node, on, prefab, ref, type TouchEvent, Widget } from '@/engine'
import { Home } from '../look/Board'
import { coin, key, star, tank } from '../look/pictures'
import { Key, Picture } from '../look/pieces'

/** Moves with the finger; the keys in front of the map stay where they are. */
class Tripod extends Component {
  camera!: Camera
  map!: Node

  override onLoad() {
    this.map.on('touch-move', this.drag, this)
  }

  zoom(_event: unknown, factor: string) {
    // The keys pass 1.25 and 0.8, whose product is 1, so one press of each brings the zoom back.
    this.camera.zoomRatio *= Number(factor)
  }

  private drag({ touch }: TouchEvent) {
    const { node, zoomRatio } = this.camera
    // The camera moves against the finger, so that the map seems to follow it. Dividing by the
    // zoom turns finger distance into map distance: at zoom 2, a move of 10 shifts the camera by
    // 5.
    node.x -= (touch.point.x - touch.prevPoint.x) / zoomRatio
    node.y -= (touch.point.y - touch.prevPoint.y) / zoomRatio
  }
}

const THINGS = [coin, star, tank.hull, key]

export default prefab(() => {
  const map = ref(Node)
  const camera = ref(Camera)
  return (
    <Node name="Canvas">
      <Widget left={0} right={0} top={0} bottom={0} />
      <Node ref={map} name="map" width={2000} height={2000}>
        {Array.from({ length: 81 }, (_, place) => (
          <Picture
            frame={THINGS[place % 4]!()}
            x={((place % 9) - 4) * 200}
            y={(Math.floor(place / 9) - 4) * 200}
          />
        ))}
        <Node>
          <Camera ref={camera} subject={map} backgroundColor={Color.fromHex('99d044')} />
        </Node>
      </Node>
      <Tripod camera={camera} map={map} />
      <Home />
      <Key text="Closer" x={-110} y={-480} clickEvents={[on(Tripod, 'zoom', '1.25')]} />
      <Key text="Away" x={110} y={-480} paint="blue" clickEvents={[on(Tripod, 'zoom', '0.8')]} />
    </Node>
  )
})
