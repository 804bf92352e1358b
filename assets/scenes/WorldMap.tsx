/*
 * Sets up the frame in which WorldMapComponent builds the map, with the main interface beside it
 * on the same canvas. The component receives the container, the camera and the column of test
 * buttons as refs, and the buttons call its methods by name.
 */
import { Column, TextButton } from '#/assets/kit'
import MainUI from '#/assets/ko_prefab/MainUI'
import { Camera, instantiate, Node, on, prefab, ref, Scene, Widget } from '@/engine'
import { WorldMapComponent } from '@/features/world/scene/WorldMapComponent'

/** The map's layers and all that stands on them are built by code; features add theirs by `extendWorldMap`. */
export default prefab(() => {
  // All three are shared between the component and the nodes further down, so they must exist
  // before the tree is made. `container` has two users: the component gets it as its node, and the
  // camera, which itself sits inside that container, takes it as its subject. The column behind
  // `tests` starts inactive.
  const [container, tests, camera] = [ref(Node), ref(Node), ref(Camera)]
  return (
    <Scene>
      <Node name="Canvas">
        <Widget left={0} right={0} top={0} bottom={0} />
        <Node name="WorldMap">
          <Widget left={0} right={0} top={0} bottom={0} />
          <WorldMapComponent containerNode={container} camera={camera} testBtns={tests} />
          <Node ref={container} name="container">
            <Node name="camera">
              <Camera ref={camera} subject={container} />
            </Node>
          </Node>
          <Column
            ref={tests}
            name="testBtns"
            right={64}
            width={150}
            height={200}
            gap={16}
            scale={0.55}
            active={false}
          >
            <TextButton
              size="s"
              color="blue"
              width={150}
              text="world_zoom_out"
              onClick={on(WorldMapComponent, 'onZoomIn')}
            />
            <TextButton
              size="s"
              color="blue"
              width={150}
              text="world_zoom_in"
              onClick={on(WorldMapComponent, 'onZoomOut')}
            />
            <TextButton
              size="s"
              color="blue"
              width={150}
              text="world_test_mail"
              onClick={on(WorldMapComponent, 'onTestDMTClick')}
            />
          </Column>
        </Node>
        {instantiate(MainUI)}
      </Node>
    </Scene>
  )
})
