/*
 * Lays out the warehouse: a scrolling grid of slots, a row of buttons below, and a floating item
 * cell on top. The slot is a prefab of its own with a WareHousePanelCell, which gets the nodes for
 * each state a unit can be in. WareHousePanel receives that prefab and the grid's content node to
 * put slots in. Taps on a slot go to its cell, and the bottom buttons go to the panel.
 */
import {
  Box,
  FILL,
  IconButton,
  Inset,
  ItemCell,
  Line,
  List,
  Picture,
  Progress,
  TextButton,
  Title,
  WaitSign,
} from '#/assets/kit'
import { Thing } from '#/assets/kit/things'
import Unit from '#/assets/ko_prefab/item/PropItem'
import { pulse } from '#/assets/motion/clips'
import { Animation, Button, instantiate, Node, on, ProgressBar, prefab, ref, ScrollView } from '@/engine'
import { WareHousePanel } from '@/features/warehouse/WareHousePanel'
import { WareHousePanelCell } from '@/features/warehouse/WareHousePanelCell'
import { PropItem } from '@/ui/items'

/**
 * Four slots and three gaps of 8 make 4 * 116 + 24 = 488, exactly the width of the list, so a
 * wider slot would drop a column.
 */
const SLOT = { width: 116, height: 116 }

/**
 * The order of the children matters: the touch box covers the whole slot and so lies over the
 * unit, and the delete and putOut buttons come after it so that they get their own taps.
 */
const slot = prefab(() => {
  const [icon, bar] = [ref(PropItem), ref(ProgressBar)]
  // The state marks and the bar are children of unit, so switching it off hides them all at once.
  // The lock and the buttons lie outside it and start inactive.
  const [unit, lock, buttons] = [ref(Node), ref(Node), ref(Node)]
  // The training and marching titles share the centre of the slot, so showing both would print one
  // over the other.
  const [training, marching, injured] = [ref(Node), ref(Node), ref(Node)]
  // Mind the property names: `healing` takes the heart and `healingNode` the clock. The clock sits
  // on the left, clear of the heart, but the heart and the plaster share one spot on the right.
  const [healing, waiting] = [ref(Node), ref(Node)]
  const state = { size: 18, smallest: 13, width: 104, color: 'news' } as const
  return (
    <Box name="slot" {...SLOT}>
      <WareHousePanelCell
        ingNode={unit}
        armyicon={icon}
        lockNode={lock}
        buttons={buttons}
        producting={training}
        healing={healing}
        healingNode={waiting}
        marchingNode={marching}
        broken={injured}
        bar={bar}
      />
      <ItemCell width={110} />
      <Picture name="forSale" ref={lock} of="lock" size={60} active={false} />
      <Box name="unit" ref={unit}>
        <Thing ref={icon} width={110} />
        <Title ref={training} text="100246" {...state} />
        <Title ref={marching} text="100245" {...state} />
        <Picture ref={healing} of="heart" size={46} x={32} y={-18} />
        <Picture ref={waiting} of="clock" size={40} x={-32} y={-18} />
        <Picture ref={injured} of="plaster" size={46} x={32} y={-18}>
          <Animation defaultClip={pulse('injured')} playOnLoad={true} />
        </Picture>
        <Progress ref={bar} size="s" width={92} y={-42} />
      </Box>
      <Box name="touch" {...SLOT}>
        <Button clickEvents={[on(WareHousePanelCell, 'Click')]} />
      </Box>
      <Box name="buttons" ref={buttons} y={-28} active={false}>
        <IconButton
          name="delete"
          icon="bin"
          color="red"
          scale={0.8}
          x={-29}
          onClick={on(WareHousePanelCell, 'Del')}
        />
        <IconButton
          name="putOut"
          icon="up"
          color="green"
          scale={0.8}
          x={29}
          onClick={on(WareHousePanelCell, 'putClick')}
        />
      </Box>
    </Box>
  )
})

export default prefab(() => {
  // The ghost is a full item cell and the last child of the panel, so it is drawn over the grid
  // and the buttons. It is a single cell outside the list, so the grid doesn't place it or clip
  // it.
  const [list, content, ghost, info, wait] = [ref(ScrollView), ref(Node), ref(PropItem), ref(Node), ref(Node)]
  return (
    <Box name="WareHousePanel" {...FILL}>
      <WareHousePanel
        cellPrefab={slot}
        cellParent={content}
        scrollView={list}
        ghost={ghost}
        showDesNodeBtn={info}
        waitNode={wait}
      />
      <Inset top={20} bottom={112} width={516}>
        <List ref={list} contentRef={content} width={488} top={10} bottom={10} grid={true} gap={8} />
        <WaitSign ref={wait} />
      </Inset>
      <Line bottom={20} height={78} gap={10}>
        <IconButton
          name="info"
          ref={info}
          icon="info"
          color="cream"
          onClick={on(WareHousePanel, 'ShowDetailed')}
        />
        <TextButton
          name="storeAll"
          text="warehouse_store_all"
          color="blue"
          size="l"
          width={218}
          onClick={on(WareHousePanel, 'HoldUp')}
        />
        <TextButton
          name="mergeAll"
          text="warehouse_merge_all"
          size="l"
          width={218}
          onClick={on(WareHousePanel, 'Merge')}
        />
      </Line>
      <Box name="ghost" ref={ghost}>
        {instantiate(Unit)}
      </Box>
    </Box>
  )
})
