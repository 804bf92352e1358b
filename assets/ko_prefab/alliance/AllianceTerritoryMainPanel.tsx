/*
 * Shows the alliance's territory as a screen with three tabs, of which only the first opens the
 * fortress list; the other two lead to a lock handler. AllianceTerritoryMainPanel holds the list
 * and the fortress toggle, and Card describes one row. Each card carries its own
 * AllianceFortressItem, which is given every changeable piece of the card. A card holds the
 * layouts for all states of a fortress at once, lying over one another, so the item has to switch
 * them on and off.
 */
import {
  Body,
  Box,
  FILL,
  IconButton,
  Line,
  LongList,
  Name,
  Picture,
  Progress,
  Quiet,
  Screen,
  Snug,
  Tab,
  Tabs,
  Text,
  TextButton,
  Title,
} from '#/assets/kit'
import { FortressOnLawn } from '#/assets/kit/fortress'
import { Button, Label, Node, on, ProgressBar, prefab, RichText, ref, Sprite, Toggle } from '@/engine'
import { AllianceFortressItem } from '@/features/territory/list/AllianceFortressItem'
import { AllianceTerritoryMainPanel } from '@/features/territory/list/AllianceTerritoryMainPanel'
import { EntryList } from '@/ui/lists'

export default prefab(() => {
  const [list, fortresses] = [ref(EntryList), ref(Toggle)]
  // Both locked tabs share this one handler, and no argument is added, so nothing passed here
  // tells `doLock` which of them was chosen.
  const locked = on(AllianceTerritoryMainPanel, 'doLock')
  // The first tab starts selected and is the only one with a ref, which becomes the panel's
  // `fortressToggle`. The panel has no handle on the other two.
  const tabs = [
    <Tab ref={fortresses} text="alliance_120536" icon="flag" on={true} />,
    <Tab text="alliance_120537" icon="lock" onSelect={locked} />,
    <Tab text="alliance_120538" icon="lock" onSelect={locked} />,
  ]
  return (
    <Screen name="AllianceTerritoryMainPanel" title="102667" icon="map">
      <AllianceTerritoryMainPanel fortressToggle={fortresses} list={list} />
      <Tabs {...FILL} tabs={tabs}>
        <Body
          text="alliance_120545"
          size={21}
          smallest={16}
          width={456}
          height={76}
          left={24}
          top={14}
          align="left"
        />
        <IconButton
          icon="info"
          color="cream"
          right={20}
          top={24}
          onClick={on(AllianceTerritoryMainPanel, 'onInfoClick')}
        />
        <LongList ref={list} width={560} top={98} bottom={10} empty="territory_none" emptyIcon="map">
          <Card />
        </LongList>
      </Tabs>
    </Screen>
  )
})

/** The column beside the picture. */
const WORDS = { left: 214, width: 310 }
/**
 * `as const` keeps `align` as the literal 'left'. Without it the type would widen to string and no
 * longer fit a prop that takes only certain words. The column ends at 214 + 310 = 524, leaving 20
 * to the edge of the 544 wide card.
 */
const LEFT = { ...WORDS, align: 'left' } as const

/**
 * Pieces for different states share the same space. The building value covers 108 to 168 from the
 * top and the countdown 118 to 162, so only one of them can be readable at a time. The same goes
 * for the place button and the coordinates near the bottom edge. The locked box fills the whole
 * card, and its conditions cover the text column.
 */
function Card(): Node {
  const [title, picture, canCreate] = [ref(Label), ref(Sprite), ref(Node)]
  const [value, valueText, bar] = [ref(Node), ref(Label), ref(ProgressBar)]
  const [time, timeText, place, placeText] = [ref(Node), ref(Label), ref(Node), ref(RichText)]
  const [locked, detail] = [ref(Node), ref(Node)]
  // Four fixed lines, handed over in display order. Each sits 29 below the one before: slots 0 to
  // 3 land at 44, 73, 102 and 131, inside the 176 high frame. A fifth would start at 160 and run
  // out of it.
  const conditions = [0, 1, 2, 3].map(() => ref(Label))
  // A tap on the card runs both handlers, `create` first, while the place button runs only
  // `create`. Whatever is added to either one therefore also happens on a tap anywhere on the
  // card.
  const [create, jump] = [
    on(AllianceFortressItem, 'onClickGoToCreateBtn'),
    on(AllianceFortressItem, 'onClickGoToWorldBtn'),
  ]
  return (
    <Picture name="card" of="kit/row" width={544} height={268}>
      <AllianceFortressItem
        titleLabel={title}
        buildSpr={picture}
        canCreateNode={canCreate}
        buildingValueNode={value}
        buildingValueLabel={valueText}
        buildingValueBar={bar}
        createLeftTimeNode={time}
        createLeftTimeLabel={timeText}
        coorNode={place}
        coorLabel={placeText}
        unlockConditionNode={locked}
        detailNode={detail}
        conditionLabels={conditions}
      />
      <Button clickEvents={[create, jump]} pressedScale={0.98} />
      <FortressOnLawn pictureRef={picture} x={-164} y={-44} scale={0.68} />
      <Name ref={title} size={28} {...LEFT} top={16} />
      <TextButton
        name="place"
        ref={canCreate}
        text="alliance_120547"
        icon="hammer"
        {...WORDS}
        bottom={44}
        onClick={create}
      />
      <Box ref={value} {...WORDS} height={60} top={108}>
        <Quiet text="alliance_120546" left={0} top={0} width={310} align="left" />
        <Progress ref={bar} textRef={valueText} onPaper={true} width={310} bottom={0} />
      </Box>
      <Line ref={time} left={WORDS.left} anchorX={0} height={44} top={118}>
        <Picture of="hammer" size={44} />
        <Snug text="100288" color="quiet" width={140} />
        <Snug ref={timeText} color="plain" size={26} width={120} />
      </Line>
      <Box name="coordinates" ref={place} {...WORDS} height={44} bottom={26}>
        <Picture of="pin" size={42} left={0} />
        <Text
          ref={placeText}
          rich={true}
          color="ink"
          size={26}
          left={48}
          width={250}
          height={36}
          align="left"
        />
      </Box>
      <Box name="locked" ref={locked} {...FILL}>
        <Picture of="lock" size={48} left={16} top={14} />
        <Title text="alliance_120548" size={24} width={170} x={-164} bottom={18} />
        <Picture name="detailNode" ref={detail} of="kit/frame_navy" {...WORDS} height={176} top={64}>
          <Title text="alliance_120551" color="news" size={20} left={16} width={280} top={10} align="left" />
          {conditions.map((line, slot) => (
            <Title ref={line} size={20} left={16} width={280} top={44 + 29 * slot} align="left" />
          ))}
        </Picture>
      </Box>
    </Picture>
  )
}
