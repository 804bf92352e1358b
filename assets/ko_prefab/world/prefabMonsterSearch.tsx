/*
 * Builds the window for finding monsters or mines on the map. Two tabs share one row of choices
 * that runs sideways, one level label and one slider with minus and plus buttons, so switching
 * tabs refills these parts and doesn't swap them. WorldMapMonsterSearchComponent gets the refs and
 * the cell prefab and handles tabs, level and search, while each cell reports its own tap to its
 * own component.
 */
import {
  Body,
  Box,
  CloseButton,
  FILL,
  List,
  Name,
  Picture,
  SignButton,
  SlideBar,
  Tab,
  Tabs,
  TextButton,
  TitlePlate,
} from '#/assets/kit'
import { Preview } from '#/assets/kit/hud/Preview'
import {
  BlockInput,
  Button,
  Label,
  Node,
  on,
  prefab,
  ref,
  ScrollView,
  Slider,
  Sprite,
  Toggle,
} from '@/engine'
import { WorldMapMonsterSearchCellComponent } from '@/features/world/search/WorldMapMonsterSearchCellComponent'
import {
  CELL_PITCH,
  WorldMapMonsterSearchComponent,
} from '@/features/world/search/WorldMapMonsterSearchComponent'
import { BaseUI } from '@/ui/base'

/**
 * The width is tied to CELL_PITCH: the list's gap is CELL_PITCH - CELL.width, so a cell and its
 * gap always add up to the pitch the class exports. Were the pitch 170, the gap would be 10. A
 * width above the pitch makes the gap negative and the cells overlap.
 */
const CELL = { width: 160, height: 212 }

const cell = prefab(() => {
  // icon and holder come from the same Preview, which takes both refs in an array: the sprite to
  // change the picture, the node to change its place or scale. ground is a sprite too, so the
  // plate can get another picture.
  const [ground, icon, holder, name, tick] = [ref(Sprite), ref(Sprite), ref(Node), ref(Label), ref(Node)]
  return (
    <Box name="entry" {...CELL}>
      <WorldMapMonsterSearchCellComponent
        backGroundSprite={ground}
        iconNode={holder}
        iconSprite={icon}
        namelabel={name}
        checkmark={tick}
      />
      <Button clickEvents={[on(WorldMapMonsterSearchCellComponent, 'Click')]} />
      <Picture ref={ground} of="kit/row_gold" {...CELL} />
      <Box y={26}>
        <Preview ref={[icon, holder]} size={128} />
      </Box>
      <Body ref={name} size={21} smallest={15} width={142} height={56} y={-68} />
      <Picture ref={tick} of="check" size={44} x={54} y={80} />
    </Box>
  )
})

export default prefab(() => {
  const [list, cells, slider, level] = [ref(ScrollView), ref(Node), ref(Slider), ref(Label)]
  // The monsters tab is the one switched on at the start, so the first contents of the list should
  // be monsters.
  const [monsters, mines] = [ref(Toggle), ref(Toggle)]
  // The veil reaches far past the panel on all sides and closes it when tapped, while BlockInput
  // keeps taps on the frame from doing so. The title plate stands 37 above the frame and, being 82
  // high, reaches 45 into it; the tabs start at 58, 13 below that, and end at 58 + 610 = 668 of
  // 690.
  return (
    <Box name="WorldUIMonsterSearch" {...FILL}>
      <WorldMapMonsterSearchComponent
        scrollView={list}
        typeToggleContainer={cells}
        cell={cell}
        MonsterToggle={monsters}
        ResToggle={mines}
        levelSlider={slider}
        levelLabel={level}
      />
      <Picture name="veil" of="kit/veil" top={-800} bottom={-800} left={-400} right={-400}>
        <Button clickEvents={[on(BaseUI, 'close')]} pressedScale={1} />
      </Picture>
      <Picture name="frame" of="kit/frame" width={596} height={690}>
        <BlockInput />
        <Tabs
          top={58}
          width={560}
          height={610}
          tabs={[
            <Tab
              name="monsters"
              ref={monsters}
              text="102357"
              icon="target"
              on={true}
              onSelect={on(WorldMapMonsterSearchComponent, 'onMonsterTabClick')}
            />,
            <Tab
              name="mines"
              ref={mines}
              text="102708"
              icon="pickaxe"
              onSelect={on(WorldMapMonsterSearchComponent, 'onResTabClick')}
            />,
          ]}
        >
          <List
            ref={list}
            contentRef={cells}
            across={true}
            gap={CELL_PITCH - CELL.width}
            ends={20}
            width={536}
            height={236}
            top={16}
          />
          <Name ref={level} name="level" size={29} y={-22} />
          <SignButton
            sign="minus"
            x={-228}
            y={-80}
            onClick={on(WorldMapMonsterSearchComponent, 'subBtnClick')}
          />
          <SlideBar
            ref={slider}
            width={330}
            y={-80}
            onSlide={on(WorldMapMonsterSearchComponent, 'sliderEvent')}
          />
          <SignButton
            sign="plus"
            x={228}
            y={-80}
            onClick={on(WorldMapMonsterSearchComponent, 'addBtnClick')}
          />
          <TextButton
            name="find"
            text="102119"
            icon="search"
            size="l"
            width={280}
            bottom={32}
            onClick={on(WorldMapMonsterSearchComponent, 'onBtnClickMonsterSearch')}
          />
        </Tabs>
        <TitlePlate title="102119" top={-37} width={460} height={82} />
        <CloseButton top={-20} right={-10} />
      </Picture>
    </Box>
  )
})
