import { Box, FILL, IconButton, Picture, Title } from '#/assets/kit'
import { widen } from '#/assets/motion/clips'
import { Animation, Button, Label, Node, on, prefab, ref } from '@/engine'
import { AirDropMarks } from '@/features/world/overlay/AirDropMarks'
import { FRAME } from '@/features/world/overlay/frame'
import { SupplyPlane } from '@/features/world/overlay/SupplyPlane'
import { WorldMapUIComponent } from '@/features/world/overlay/WorldMapUIComponent'

const SIDE = FRAME.side + 2 * FRAME.margin
/** The small map with the column of keys on its left. */
const BLOCK = SIDE + 62
/** The small map stands on the plate with the coordinate, */
const MAP_FOOT = 46
/** and that clears the quest bubble. */
const FOOT = 256

const landing = prefab(() => (
  <Picture of="kit/ring" size={44}>
    <Animation defaultClip={widen('landing')} playOnLoad={true} />
  </Picture>
))

export default prefab(() => {
  const [pointer, frame, city, view, stars] = [ref(Node), ref(Node), ref(Node), ref(Node), ref(Node)]
  const [arrow, plane, favorites, corner] = [ref(Node), ref(Node), ref(Node), ref(Node)]
  const [rightwards, leftwards, place] = [ref(Label), ref(Label), ref(Label)]
  return (
    <Box name="WorldMapUI" {...FILL}>
      <WorldMapUIComponent
        milePointerNode={pointer}
        distanceLabel1={rightwards}
        distanceLabel2={leftwards}
        curPosLabel={place}
        myPointNode={city}
        rangeNode={view}
        cornerNode={corner}
        minimapNode={frame}
        throneMarks={stars}
        arrowNode={arrow}
        favoriteBtnNode={favorites}
      />
      <Box
        ref={corner}
        name="leftBottomNode"
        left={8}
        bottom={FOOT}
        aboveHomeLine={true}
        anchorX={0}
        anchorY={0}
      >
        <Picture
          ref={frame}
          name="minimap"
          of="world/small_map"
          anchorX={0}
          anchorY={1}
          x={BLOCK - SIDE}
          y={MAP_FOOT + SIDE}
        >
          <Button clickEvents={[on(WorldMapUIComponent, 'clickMinimap')]} pressedScale={1} />
          <SupplyPlane airPlaneNode={plane} />
          <Box ref={stars} name="throne" />
          <Box name="airDrops">
            <AirDropMarks airDropEffect={landing} />
          </Box>
          <Picture ref={city} name="SelfPointNode" of="world/dot_own" />
          <Picture ref={view} name="range" of="world/view_box" />
          <Picture ref={plane} name="airplane" of="world/small_plane" active={false} />
        </Picture>
        <Picture name="infoNode" of="kit/key_cream" x={28} y={MAP_FOOT + 30}>
          <Button clickEvents={[on(WorldMapUIComponent, 'collapseMiniMap')]} />
          <Box scaleX={-1} y={3} name="mirror">
            <Picture ref={arrow} of="down" size={32} />
          </Box>
        </Picture>
        <IconButton
          name="btn_minimap"
          icon="map"
          color="cream"
          x={28}
          y={MAP_FOOT + 94}
          onClick={on(WorldMapUIComponent, 'onBtnMinimapClick')}
        />
        <IconButton
          name="btn_shoucang_1"
          ref={favorites}
          icon="heart"
          color="cream"
          x={28}
          y={MAP_FOOT + 158}
          onClick={on(WorldMapUIComponent, 'OpenFavoriteList')}
        />
        <Box name="sousuo" x={BLOCK / 2} y={20} width={BLOCK} height={56}>
          <Button clickEvents={[on(WorldMapUIComponent, 'OpenWorldSearch')]} />
          <Picture of="world/name_plate" width={BLOCK}>
            <Picture of="compass" size={44} x={22 - BLOCK / 2} />
            <Title ref={place} name="coordinate" size={22} width={180} x={16} />
          </Picture>
        </Box>
      </Box>
      <Picture ref={pointer} name="milePointer" of="world/home_pointer">
        <Button clickEvents={[on(WorldMapUIComponent, 'clickToMyCastle')]} />
        <Title ref={rightwards} size={22} width={80} x={-30} />
        <Title ref={leftwards} size={22} width={80} x={-30} angle={180} />
      </Picture>
    </Box>
  )
})
