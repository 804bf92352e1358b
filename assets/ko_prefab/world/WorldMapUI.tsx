import { Box, FILL, IconButton, Picture, Title } from '#/assets/kit'
import { widen } from '#/assets/motion/clips'
import { Animation, Button, Label, Node, on, prefab, ref } from '@/engine'
import { AirDropMarks } from '@/features/world/overlay/AirDropMarks'
import { FRAME } from '@/features/world/overlay/frame'
import { SupplyPlane } from '@/features/world/overlay/SupplyPlane'
import { WorldMapUIComponent } from '@/features/world/overlay/WorldMapUIComponent'

const SIDE = FRAME.side + 2 * FRAME.margin
/** From the lower edge of the screen to the row of the overlay's buttons, which clears the quest bubble. */
const FOOT = 258

const landing = prefab(() => (
  <Picture of="kit/ring" size={44}>
    <Animation defaultClip={widen('landing')} playOnLoad={true} />
  </Picture>
))

export default prefab(() => {
  const [pointer, frame, city, view, stars] = [ref(Node), ref(Node), ref(Node), ref(Node), ref(Node)]
  const [arrow, plane, favorites] = [ref(Node), ref(Node), ref(Node)]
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
        minimapNode={frame}
        throneMarks={stars}
        arrowNode={arrow}
        favoriteBtnNode={favorites}
      />
      <Box name="leftBottomNode" left={8} bottom={FOOT} width={SIDE} height={56}>
        <Picture
          ref={frame}
          name="minimap"
          of="world/small_map"
          anchorX={0}
          anchorY={1}
          x={-SIDE / 2}
          y={SIDE + 34}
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
        <Picture name="infoNode" of="kit/key_cream" x={-67}>
          <Button clickEvents={[on(WorldMapUIComponent, 'collapseMiniMap')]} />
          <Picture ref={arrow} of="down" size={32} y={3} />
        </Picture>
        <IconButton
          name="btn_minimap"
          icon="map"
          color="cream"
          onClick={on(WorldMapUIComponent, 'onBtnMinimapClick')}
        />
        <IconButton
          name="btn_shoucang_1"
          ref={favorites}
          icon="heart"
          color="cream"
          x={67}
          onClick={on(WorldMapUIComponent, 'OpenFavoriteList')}
        />
      </Box>
      <Box name="sousuo" bottom={FOOT - 8} width={220} height={72}>
        <Button clickEvents={[on(WorldMapUIComponent, 'OpenWorldSearch')]} />
        <Picture of="world/name_plate" width={216}>
          <Picture of="compass" size={44} x={-88} />
          <Title ref={place} name="coordinate" size={22} width={160} x={16} />
        </Picture>
      </Box>
      <Picture ref={pointer} name="milePointer" of="world/home_pointer">
        <Button clickEvents={[on(WorldMapUIComponent, 'clickToMyCastle')]} />
        <Title ref={rightwards} size={22} width={80} x={-30} />
        <Title ref={leftwards} size={22} width={80} x={-30} angle={180} />
      </Picture>
    </Box>
  )
})
