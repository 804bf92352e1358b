/*
 * Fills its parent with the bag: tabs and a five-column grid above, and a card for one item fixed
 * to the lower edge. `BagPanel` handles the tabs and the list and holds a ref to `BagDetail`,
 * which handles the card and its buttons. A tab change calls `CheckToggle` on the panel, while the
 * buttons of the card go straight to `BagDetail`.
 */
import {
  Body,
  Box,
  CountBar,
  FILL,
  GoButton,
  IconButton,
  Line,
  LongList,
  Name,
  NewTag,
  Paper,
  type PictureName,
  Tab,
  Tabs,
  TextButton,
} from '#/assets/kit'
import { BagCell } from '#/assets/kit/bag/BagCell'
import { Thing } from '#/assets/kit/things'
import { Label, Node, on, prefab, type Ref, ref, Toggle } from '@/engine'
import { BagDetail } from '@/features/bag/panel/BagDetail'
import { BagPanel } from '@/features/bag/panel/BagPanel'
import { CountPicker } from '@/ui/controls'
import { PropItem } from '@/ui/items'
import { EntryList } from '@/ui/lists'

/** In the order of `BagPanel.itemTypes`. */
const TABS: [text: string, icon: PictureName][] = [
  ['bag_tab_items', 'chest'],
  ['bag_tab_units', 'tank'],
  ['bag_tab_buildings', 'home'],
  ['bag_tab_heroes', 'medal'],
  ['bag_tab_parts', 'cogs'],
]
/**
 * Used twice, as the height of the card and, with 12 added, as the bottom edge of the tabs. At 310
 * the tabs end 322 above the bottom, so a taller card shortens the list by the same amount and the
 * two don't overlap.
 */
const DETAIL_HEIGHT = 310

export default prefab(() => {
  // `detail` is made here but filled inside `Detail` below, which lets `BagPanel` reach the card's
  // component although the card is built by another function.
  const [list, detail] = [ref(EntryList), ref(BagDetail)]
  // Toggles and marks follow the order of `TABS`, which in turn follows `BagPanel.itemTypes`.
  // Index 2 means buildings in each of them, so moving a row in one place without the other would
  // open the wrong items under a tab.
  const toggles = TABS.map(() => ref(Toggle))
  const marks = TABS.map(() => ref(Node))
  // Just the first tab starts switched on, to match a bag that opens on index 0. The mark is a
  // child of its tab and is placed relative to it.
  const tabs = TABS.map(([text, icon], i) => (
    <Tab ref={toggles[i]} text={text} icon={icon} on={i === 0}>
      <NewTag ref={marks[i]} text="118733" x={24} y={38} angle={-12} scale={0.8} />
    </Tab>
  ))
  return (
    <Box name="BagPanel" {...FILL}>
      <BagPanel toogles={toggles} redPoints={marks} list={list} detail={detail} />
      <Tabs {...FILL} bottom={DETAIL_HEIGHT + 12} tabs={tabs} onSelect={on(BagPanel, 'CheckToggle')}>
        <LongList
          ref={list}
          width={570}
          top={12}
          bottom={8}
          columns={5}
          gap={15}
          empty="102429"
          emptyIcon="bag"
        >
          <BagCell />
        </LongList>
      </Tabs>
      <Detail ref={detail} />
    </Box>
  )
})

/**
 * Takes its `ref` as an ordinary prop, renamed to `detail`, and sets it on the paper that contains
 * the `BagDetail` component. The left column keeps 148 free for the picture, which ends at 20 +
 * 112 = 132.
 */
function Detail({ ref: detail }: { ref: Ref<BagDetail> }): Node {
  const [widget, name, description, picker] = [ref(PropItem), ref(Label), ref(Label), ref(CountPicker)]
  // These two are corner buttons, stacked at top 16 and top 82 against the right edge. Being plain
  // nodes, they can be hidden one by one without moving the name or the description.
  const [chances, discard] = [ref(Node), ref(Node)]
  // Together the four buttons would need 320 + 3 × 176 + 3 × 16 = 896, far more than the 570 of
  // the list above. The row is laid out for a few of them at a time: the use button and one of the
  // others take 512. The component therefore needs a ref to each.
  const [use, goTo, compose, resolve] = [ref(Node), ref(Node), ref(Node), ref(Node)]
  return (
    <Paper name="detail" ref={detail} left={0} right={0} bottom={0} height={DETAIL_HEIGHT}>
      <BagDetail
        widget={widget}
        itemName={name}
        itemDes={description}
        picker={picker}
        probabilityBtn={chances}
        itemDeleteNode={discard}
        useItemNode={use}
        gotoBtnNode={goTo}
        composeBtnNode={compose}
        resolveBtnNode={resolve}
      />
      <Thing ref={widget} width={112} left={20} top={20} />
      <Name name="itemName" ref={name} size={29} width={340} left={148} top={16} align="left" />
      <Body
        name="itemDes"
        ref={description}
        size={21}
        smallest={15}
        width={340}
        height={80}
        left={148}
        top={56}
        align="left"
      />
      <IconButton
        name="discard"
        ref={discard}
        icon="bin"
        color="cream"
        right={16}
        top={16}
        onClick={on(BagDetail, 'onDeleteItemClick')}
      />
      <IconButton
        name="chances"
        ref={chances}
        icon="info"
        color="cream"
        right={16}
        top={82}
        onClick={on(BagDetail, 'onProbabilityClick')}
      />
      <CountBar ref={picker} width={536} top={142} />
      <Line bottom={14} height={78} gap={16}>
        <TextButton
          name="use"
          ref={use}
          text="102156"
          size="l"
          width={320}
          onClick={on(BagDetail, 'UseItem')}
        />
        <GoButton
          name="goto"
          ref={goTo}
          text="102428"
          width={176}
          onClick={on(BagDetail, 'onGotoBtnClick')}
        />
        <TextButton
          name="compose"
          ref={compose}
          text="102233"
          width={176}
          onClick={on(BagDetail, 'onComposeBtnClick')}
        />
        <TextButton
          name="resolve"
          ref={resolve}
          text="bag_resolve"
          color="red"
          width={176}
          onClick={on(BagDetail, 'onResolveBtnClick')}
        />
      </Line>
    </Paper>
  )
}
