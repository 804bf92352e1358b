/*
 * Builds the science screen as a node tree and wires its parts to the component `SciencePanel`.
 * Three tabs choose between three pages, and tab selections go to `OnTypePageClick`. Of the pages,
 * just the first has content here: the tree, a grid list under four column ribbons that
 * `ScienceTree` receives together with the cell prefab. The refs are created first, handed to the
 * components as props, and filled while the tree is built.
 */
import { Box, FILL, IconButton, List, RedPoint, Ribbon, Screen, Tab, Tabs } from '#/assets/kit'
import Cell from '#/assets/ko_prefab/item/ScienceItemNew'
import { Node, on, prefab, ref, Toggle } from '@/engine'
import {
  SciencePanelArmyRedPoint,
  SciencePanelPowerRedPoint,
} from '@/features/science/signs/equipmentRedPoints'
import { SciencePanelScienceRedPoint } from '@/features/science/signs/SciencePanelScienceRedPoint'
import { SciencePanel } from '@/features/science/tree/SciencePanel'
import { ScienceTree } from '@/features/science/tree/ScienceTree'

/**
 * Each pair is a text key and a ribbon colour, from left to right. The ribbons are centred around
 * the middle by `(i - 1.5) * 138`, which gives x = -207, -69, 69 and 207; a fifth column would
 * need another offset than 1.5.
 */
const COLUMNS = [
  ['science_column_houses', 'red'],
  ['science_column_land', 'green'],
  ['science_column_sea', 'blue'],
  ['science_column_air', 'violet'],
] as const

export default prefab(() => {
  // Toggles and pages are matched by position: index 0 is the tree, 1 `install`, 2 `upgrade`. Keep
  // both arrays and the tabs in the same order.
  const toggles = [ref(Toggle), ref(Toggle), ref(Toggle)]
  const pages = [ref(Node), ref(Node), ref(Node)]
  const [body, content, info, tree] = [ref(Node), ref(Node), ref(Node), ref(ScienceTree)]
  const tabs = [
    <Tab name="toggle1" ref={toggles[0]} text="102636" icon="flask" on={true}>
      <Box name="scienceRedPoint" top={8} right={14} width={1} height={1}>
        <SciencePanelScienceRedPoint />
        <RedPoint name="point" x={0} />
      </Box>
    </Tab>,
    <Tab name="toggle2" ref={toggles[1]} text="102204" icon="cogs">
      <Box name="powerRedPoint" top={8} right={14} width={1} height={1}>
        <SciencePanelPowerRedPoint />
        <RedPoint name="point" x={0} />
      </Box>
    </Tab>,
    <Tab name="toggle3" ref={toggles[2]} text="112028" icon="hammer">
      <Box name="armyRedpoint" top={8} right={14} width={1} height={1}>
        <SciencePanelArmyRedPoint />
        <RedPoint name="point" x={0} />
      </Box>
    </Tab>,
  ]
  // The tree goes into a variable first because `body.current` is filled only once these elements
  // have been built, and the body must be renamed before the node is returned. The first page's
  // Box fills two refs at once: `pages[0]` gets the node and `tree` the `ScienceTree` on it.
  const screen: Node = (
    <Screen name="SciencePanel" title="106939" contentRef={body}>
      <SciencePanel toggles={toggles} ToggleView={pages} infoBtnNode={info} tree={tree} />
      <Tabs {...FILL} tabs={tabs} onSelect={on(SciencePanel, 'OnTypePageClick')}>
        <Box name="tree" ref={[pages[0]!, tree]} {...FILL}>
          <ScienceTree Content={content} ScienceItemNewPrefab={Cell} />
          {COLUMNS.map(([text, color], i) => (
            <Ribbon text={text} color={color} width={110} scale={0.7} x={(i - 1.5) * 138} top={16} />
          ))}
          <List contentRef={content} grid={true} gap={8} width={546} top={60} bottom={10} />
        </Box>
        <Box name="install" ref={pages[1]} active={false} {...FILL} />
        <Box name="upgrade" ref={pages[2]} active={false} {...FILL} />
        <IconButton
          name="info"
          ref={info}
          icon="info"
          color="cream"
          right={16}
          bottom={16}
          onClick={on(SciencePanel, 'onInfoBtnClick')}
        />
      </Tabs>
    </Screen>
  )
  // The finger looks for the cells in the first node named "content".
  body.current!.name = 'body'
  return screen
})
