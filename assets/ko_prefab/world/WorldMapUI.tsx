/*
 * Builds the overlay of the world map: a pointer towards home, a small map with its marks, and a
 * block of keys with the current coordinate. WorldMapUIComponent gets most of the nodes and
 * handles the clicks, while SupplyPlane and AirDropMarks look after their own marks on the small
 * map.
 */
import { Box, FILL, IconButton, Picture, Title } from '#/assets/kit'
import { widen } from '#/assets/motion/clips'
import { Animation, Button, Label, Node, on, prefab, ref } from '@/engine'
import { AirDropMarks } from '@/features/world/overlay/AirDropMarks'
import { SupplyPlane } from '@/features/world/overlay/SupplyPlane'
import { WorldMapUIComponent } from '@/features/world/overlay/WorldMapUIComponent'

/** Distances from the screen's edges and sizes. The small map stands above the quest bubble, the keys beside it. */
const QUEST = { right: 356, bottom: 152 }
/**
 * The block has two rows: the plate takes 44 at the bottom, which leaves 60 for the keys above.
 * The middle key is centred by (188 - 56) / 2 = 66.
 */
const KEYS = { width: 188, height: 104 }
/** The plate with the coordinate is narrower than the keys, since the compass protrudes. */
const PLATE = KEYS.width - 14

/**
 * A ring that starts its widening clip as soon as it loads. It is passed to AirDropMarks as a
 * prefab, not as a finished node, so the tree holds no ring at first.
 */
const landing = prefab(() => (
  <Picture of="kit/ring" size={44}>
    <Animation defaultClip={widen('landing')} playOnLoad={true} />
  </Picture>
))

export default prefab(() => {
  // frame is anchored at its top left corner and given an x but no y, so its height on the screen
  // is not settled here. view, city and stars are its children and therefore move with it.
  const [pointer, frame, city, view, stars] = [ref(Node), ref(Node), ref(Node), ref(Node), ref(Node)]
  // plane goes to SupplyPlane and starts inactive. arrow lies in a Box mirrored by scaleX -1, so
  // the mirroring stays apart from any turn or scale set on the arrow itself.
  const [arrow, plane, favorites, keys] = [ref(Node), ref(Node), ref(Node), ref(Node)]
  // The two distance labels share one place, the second turned by 180 degrees. When the pointer is
  // turned half round, the first stands on its head and the second reads upright at 180 + 180 =
  // 360, so one of them suits each direction.
  const [rightwards, leftwards, place, arrowHome] = [ref(Label), ref(Label), ref(Label), ref(Node)]
  // A pressedScale of 1 keeps the small map at full size under a tap. On the plate, 188 - 14 = 174
  // wide, the compass is centred at 8 - 87 = -79 and reaches -99, so it protrudes 12 past the
  // plate's edge and still fits in the 14 left free.
  return (
    <Box name="WorldMapUI" {...FILL}>
      <WorldMapUIComponent
        milePointerNode={pointer}
        arrowHomeNode={arrowHome}
        distanceLabel1={rightwards}
        distanceLabel2={leftwards}
        curPosLabel={place}
        myPointNode={city}
        rangeNode={view}
        keysNode={keys}
        minimapNode={frame}
        throneMarks={stars}
        arrowNode={arrow}
        favoriteBtnNode={favorites}
      />
      <Box ref={pointer} name="wayHome">
        <Picture ref={arrowHome} name="milePointer" of="world/home_pointer">
          <Button clickEvents={[on(WorldMapUIComponent, 'clickToMyCastle')]} />
          <Title ref={rightwards} size={22} width={80} x={-30} />
          <Title ref={leftwards} size={22} width={80} x={-30} angle={180} />
        </Picture>
      </Box>
      <Box name="leftBottomNode" left={0} bottom={0} aboveHomeLine={true} anchorX={0} anchorY={0}>
        <Picture ref={frame} name="minimap" of="world/small_map" anchorX={0} anchorY={1} x={8}>
          <Button clickEvents={[on(WorldMapUIComponent, 'clickMinimap')]} pressedScale={1} />
          <SupplyPlane airPlaneNode={plane} />
          <Box ref={stars} name="throne" />
          <Box name="airDrops">
            <AirDropMarks airDropEffect={landing} />
          </Box>
          <Picture ref={view} name="range" of="world/view_box" />
          <Picture ref={city} name="SelfPointNode" of="home" size={40} />
          <Picture ref={plane} name="airplane" of="world/small_plane" active={false} />
        </Picture>
        <Box ref={keys} name="keys" x={QUEST.right} y={QUEST.bottom} anchorX={0} anchorY={0} {...KEYS}>
          <Picture name="infoNode" of="kit/key_cream" left={0} top={0}>
            <Button clickEvents={[on(WorldMapUIComponent, 'collapseMiniMap')]} />
            <Box scaleX={-1} y={3} name="mirror">
              <Picture ref={arrow} of="kit/chevron" />
            </Box>
          </Picture>
          <IconButton
            name="btn_minimap"
            icon="map"
            color="cream"
            left={(KEYS.width - 56) / 2}
            top={0}
            onClick={on(WorldMapUIComponent, 'onBtnMinimapClick')}
          />
          <IconButton
            name="btn_shoucang_1"
            ref={favorites}
            icon="heart"
            color="cream"
            right={0}
            top={0}
            onClick={on(WorldMapUIComponent, 'OpenFavoriteList')}
          />
          <Box name="sousuo" right={0} bottom={0} width={PLATE} height={44}>
            <Button clickEvents={[on(WorldMapUIComponent, 'OpenWorldSearch')]} />
            <Picture of="kit/plate" width={PLATE}>
              <Picture of="compass" size={40} x={8 - PLATE / 2} />
              <Title ref={place} name="coordinate" size={21} width={130} x={12} />
            </Picture>
          </Box>
        </Box>
      </Box>
    </Box>
  )
})
