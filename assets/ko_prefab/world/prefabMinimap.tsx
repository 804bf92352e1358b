/*
 * Builds the minimap panel: a map that moves inside a masked view, a head with the title and back
 * button, and a legend with a switch for the provinces. The map is made of layers that start
 * empty, and WorldMinimap receives them together with prefabs for provinces, towers and marks to
 * fill them. The legend draws on the same MARKS table as the marks on the map, so the pictures of
 * the two agree.
 */
import { Box, FILL, Picture, type PictureName, SignButton, Title, TitlePlate, Value } from '#/assets/kit'
import { BlockInput, Button, Label, Mask, Node, on, prefab, ref, Widget } from '@/engine'
import { MinimapProvince } from '@/features/world/minimap/MinimapProvince'
import { HEAD, WorldMinimap } from '@/features/world/minimap/WorldMinimap'
import { BaseUI } from '@/ui/base'

/** How far the map can be panned and zoomed out: this box always covers the screen. */
const ROOM = { width: 1520, height: 2000 }
/** The panel's root keeps clear of a phone's notch; the world map must not show or take touches there. */
const UNDER_NOTCH = { ...FILL, top: -60 }

/** The picture, its size, and the text id of its line in the legend. */
const MARKS = {
  city: ['home', 44, 'minimap_001'],
  fortress: ['shield', 36, 'minimap_002'],
  leader: ['crown', 36, 'minimap_003'],
  member: ['world/dot_friend', 20, 'minimap_004'],
} satisfies Record<string, [PictureName, number, string]>

/**
 * Gives a separate prefab for each kind, at the full size from MARKS. The legend caps sizes at 36,
 * so the city mark is 44 on the map and 36 in the legend.
 */
const mark = (kind: keyof typeof MARKS) =>
  prefab(() => <Picture name={kind} of={MARKS[kind][0]} size={MARKS[kind][1]} />)

/**
 * The button has no click event here, so a tap does nothing until a handler is added to the
 * instance.
 */
const tower = prefab(() => (
  <Picture of="image/throne/tower" size={30}>
    <Button />
  </Picture>
))

/**
 * One prefab serves for all the provinces, so the picture, name and place of a particular one have
 * to be set on the instance.
 */
const province = prefab(() => {
  // flag and fight share the spot at y 28, so they would cover each other if both were active.
  // fight is an empty box around two pictures, which come and go with it.
  const [ground, name, site, flag, fight] = [ref(Node), ref(Label), ref(Node), ref(Node), ref(Node)]
  return (
    <Box name="province">
      <MinimapProvince
        areaSprite={ground}
        areaLabel={name}
        siteBtn={site}
        ownedFlag={flag}
        fighting={fight}
      />
      <Picture ref={ground} of="world/province" />
      <Title ref={name} size={17} width={124} height={46} />
      <Box ref={site} name="siteBtn" width={110} height={40} />
      <Picture ref={flag} of="flag" size={32} y={28} />
      <Box ref={fight} name="fighting" y={28}>
        <Picture name="left" of="cannon" size={32} x={-14} />
        <Picture name="right" of="missile" size={32} x={14} />
      </Box>
    </Box>
  )
})

export default prefab(() => {
  // touches lies outside the masked view and before the sheet, so it takes touches for the map
  // while the head and legend stay on top. provinces, marks and names are layers in drawing order,
  // with the throne between marks and names; the names come last so that nothing on the map covers
  // them.
  const [touches, map, provinces, marks, tick] = [ref(Node), ref(Node), ref(Node), ref(Node), ref(Node)]
  const [names, view, head, legend] = [ref(Node), ref(Widget), ref(Node), ref(Node)]
  // The legend sets its entries in two columns by index: 0 goes to (-254, 54), 1 to (30, 54), 2 to
  // (-254, 10) and 3 to (30, 10). A fifth mark would land on the third, so a new kind in MARKS
  // needs a new rule here as well. The head takes its height from HEAD, which the class exports,
  // so the two can't drift apart.
  return (
    <Box name="WorldMinimap" {...FILL}>
      <WorldMinimap
        touchNode={touches}
        view={view}
        head={head}
        legend={legend}
        mapNode={map}
        areaLayer={provinces}
        pointNode={marks}
        nameLayer={names}
        showAreaNode={tick}
        oneAreaNode={province}
        myCityNode={mark('city')}
        leaderNode={mark('leader')}
        fortNode={mark('fortress')}
        memberNode={mark('member')}
        throneTowerNode={tower}
      />
      <Picture name="ground" of="kit/ground" {...UNDER_NOTCH} />
      <Box ref={touches} name="touchNode" {...UNDER_NOTCH} />
      <Box name="sheet" {...FILL} aboveHomeLine={true}>
        <Box name="view" ref={view} {...FILL}>
          <Mask />
          <Box ref={map} name="mapNode" {...ROOM}>
            <Picture of="world/minimap_board" y={-11} />
            <Box ref={provinces} name="areaLayer" />
            <Box ref={marks} name="pointNode" />
            <Picture name="throne" of="image/throne/throne" size={42} y={15}>
              <Button clickEvents={[on(WorldMinimap, 'onThroneClick')]} />
            </Picture>
            <Box ref={names} name="nameLayer" />
          </Box>
        </Box>
        <Box name="head" ref={head} anchorY={1} top={0} width={640} height={HEAD}>
          <TitlePlate title="minimap_title" icon="map" top={22} width={440} />
          <SignButton sign="back" top={28} left={12} onClick={on(BaseUI, 'close')} />
        </Box>
        <Box name="legend" ref={legend} anchorY={0} bottom={14} width={600} height={172}>
          <Picture of="kit/bubble" {...FILL}>
            <BlockInput />
            {Object.values(MARKS).map(([of, size, text], i) => (
              <Box x={i % 2 ? 30 : -254} y={i < 2 ? 54 : 10}>
                <Picture of={of} size={Math.min(size, 36)} />
                <Value text={text} size={21} width={226} x={28} align="left" />
              </Box>
            ))}
            <Box name="showAreas" width={560} height={64} y={-48}>
              <Button clickEvents={[on(WorldMinimap, 'onShowAreaClick')]} pressedScale={1} />
              <Picture of="kit/check_box" x={-254}>
                <Picture ref={tick} of="kit/check_mark" />
              </Picture>
              <Value text="minimap_provinces" size={21} width={480} x={-226} align="left" />
            </Box>
          </Picture>
        </Box>
      </Box>
    </Box>
  )
})
