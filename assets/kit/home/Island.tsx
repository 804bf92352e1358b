import { Camera, Color, Node, type Ref, ref, Widget } from '@/engine'
import { HomeMap } from '@/features/home/map/HomeMap'
import { MapHand } from '../tutorial/hands'
import { OpenSea, Sky } from './Surroundings'

/** Where the view begins: on the first ruins, barracks and soldiers of a new player, above the cove. */
const START = { x: 1560, y: -1225, zoom: 0.62 }
/** The backdrops of the opening story lie between the island and the main screen. */
const UNDER_PANELS = -200
const SEA = Color.fromHex('2aa8d8')

/** The map of an island, with its layers from the lowest to the topmost. */
export const Island = ({ children }: { children?: unknown }) => {
  const [world, ground, sea, shadows, things, placed, buttons] = [1, 2, 3, 4, 5, 6, 7].map(() =>
    ref(Node),
  ) as Ref<Node>[]
  const [camera, clouds, welcome, flights] = [ref(Camera), ref(Node), ref(Node), ref(Node)]
  return (
    <Node name="HomeMap" zIndex={UNDER_PANELS}>
      <Widget left={0} right={0} top={0} bottom={0} />
      <HomeMap
        containerNode={world!}
        camera={camera}
        TileNode={ground}
        airNode={sea!}
        BuildingNode={things!}
        vnBuildingObstacleNode={things!}
        tmpBuildingNode={placed!}
        vnTileShadowNode={shadows!}
        vnBuildingUINode={buttons!}
        resFlyNode={flights}
        CloudNode={clouds}
        WelcomeRewardNode={welcome}
      />
      <Node ref={world} name="world">
        <OpenSea camera={camera} />
        <Node ref={ground} name="ground" />
        <Node ref={sea} name="lockedSea" />
        <Node ref={shadows} name="shadows" />
        <Node ref={things} name="things" />
        <Sky />
        <Node ref={buttons} name="buttons" />
        <Node ref={placed} name="placed" />
        <Node ref={flights} name="flights" />
        <Node ref={clouds} name="CloudNode" />
        <Node ref={welcome} name="WelcomeRewardNode" />
        <MapHand />
        <Node x={START.x} y={START.y}>
          <Camera ref={camera} subject={world!} zoomRatio={START.zoom} backgroundColor={SEA} />
        </Node>
      </Node>
      {children}
    </Node>
  )
}
