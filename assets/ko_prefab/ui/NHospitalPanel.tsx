/*
 * Builds the hospital dialog: a counter and progress at the top, a grid of queue cells in the
 * middle and a row of action buttons at the foot. HospitalComponent holds the dialog's state and
 * gets each button as a node, so it can choose which ones to show. A tap on a cell goes to that
 * cell's HospitalCellComponent, while the buttons call HospitalComponent directly.
 */
import {
  Body,
  Box,
  Dialog,
  IconButton,
  Inset,
  ItemCell,
  Line,
  LongList,
  Name,
  Picture,
  PriceButton,
  Progress,
  Quiet,
  Selected,
  TextButton,
} from '#/assets/kit'
import { Thing } from '#/assets/kit/things'
import { Button, Label, Node, on, ProgressBar, prefab, ref } from '@/engine'
import { HospitalCellComponent } from '@/features/hospital/HospitalCellComponent'
import { HospitalComponent } from '@/features/hospital/HospitalComponent'
import { PropItem } from '@/ui/items'
import { EntryList } from '@/ui/lists'

/**
 * One width for the whole row of buttons, so the row looks the same whichever of them are shown.
 * `as const` keeps size as the literal 'l'.
 */
const BUTTON = { size: 'l', width: 246 } as const
/**
 * Builds on BUTTON, so the gold buttons follow a change of size there.
 */
const FOR_GOLD = { ...BUTTON, icon: 'gold' } as const

export default prefab(() => {
  // singleGold is the price on the finish button and allGold the one on the finish-all button;
  // each must stay with its own button.
  const [counter, time, singleGold, allGold] = [ref(Label), ref(Label), ref(Label), ref(Label)]
  // idle is held as a node although its prop is called idleLabel: its words are fixed below, and
  // the component gets it only as a whole.
  const [idle, info, bar, list] = [ref(Node), ref(Node), ref(ProgressBar), ref(EntryList)]
  // These four act on one queue. Seven buttons share the line at the foot, but it has room for
  // two: 246 + 14 + 246 = 506 fits in the dialog's 590, while three would need 766. The component
  // must therefore keep the others hidden.
  const [gold, item, start, add] = [ref(Node), ref(Node), ref(Node), ref(Node)]
  // These act on all queues at once and stand after the single ones in the line, so a pair of both
  // kinds has the single action on the left.
  const [startAll, endAll, itemAll] = [ref(Node), ref(Node), ref(Node)]
  return (
    <Dialog name="NHospitalPanel" title="102191" icon="plaster" width={590} height={700}>
      <HospitalComponent
        counterLabel={counter}
        timeLabel={time}
        idleLabel={idle}
        bar={bar}
        infoBtn={info}
        list={list}
        goldBtn={gold}
        singleGold={singleGold}
        itemBtn={item}
        startBtn={start}
        addBtn={add}
        startAllBtn={startAll}
        endAllBtn={endAll}
        endAllGold={allGold}
        itemAllBtn={itemAll}
      />
      <Picture of="clockHeal" size={92} left={22} top={24} />
      <Name name="counter" ref={counter} left={128} top={26} width={330} align="left" />
      <Progress ref={bar} textRef={time} onPaper={true} width={330} left={126} top={66} />
      <Quiet ref={idle} text="102196" left={128} top={102} width={400} align="left" />
      <IconButton
        name="info"
        ref={info}
        icon="info"
        color="cream"
        right={20}
        top={36}
        onClick={on(HospitalComponent, 'ShowDetailed')}
      />
      <Inset top={140} bottom={116} width={520}>
        <LongList ref={list} width={500} top={10} bottom={10} columns={4} gap={4}>
          <Cell />
        </LongList>
      </Inset>
      <Line bottom={20} height={78} gap={14}>
        <PriceButton
          name="finish"
          ref={gold}
          text="102211"
          priceRef={singleGold}
          {...FOR_GOLD}
          onClick={on(HospitalComponent, 'useGoldSpeedUpClick')}
        />
        <TextButton
          name="speedUp"
          ref={item}
          text="102211"
          color="blue"
          {...BUTTON}
          onClick={on(HospitalComponent, 'singleUseItemSpeedUpClick')}
        />
        <TextButton
          name="start"
          ref={start}
          text="102201"
          color="blue"
          {...BUTTON}
          onClick={on(HospitalComponent, 'startHealClick')}
        />
        <TextButton
          name="addQueue"
          ref={add}
          text="102200"
          color="blue"
          {...BUTTON}
          onClick={on(HospitalComponent, 'addCellClick')}
        />
        <TextButton
          name="startAll"
          ref={startAll}
          text="112022"
          {...BUTTON}
          onClick={on(HospitalComponent, 'StartAllQueue')}
        />
        <PriceButton
          name="finishAll"
          ref={endAll}
          text="102193"
          priceRef={allGold}
          {...FOR_GOLD}
          onClick={on(HospitalComponent, 'EndAllQueue')}
        />
        <TextButton
          name="speedUpAll"
          ref={itemAll}
          text="102284"
          {...BUTTON}
          onClick={on(HospitalComponent, 'useItemSpeedcdUp')}
        />
      </Line>
    </Dialog>
  )
})

/**
 * A cell is 120 wide, so four columns with gaps of 4 take 492 of the list's 500. The touch box has
 * the size of the whole cell and comes last, so a tap anywhere on the cell, its bar included,
 * reaches cellItemClick.
 */
function Cell(): Node {
  const [unit, bar, selected] = [ref(PropItem), ref(ProgressBar), ref(Node)]
  // All four sit in the middle of the same item cell, each standing for one state, so the
  // component should show no more than one of them.
  const [waiting, idle, add, lock] = [ref(Node), ref(Node), ref(Node), ref(Node)]
  // The caption lies 74 below the middle of the item cell, which is itself raised by 20, so it
  // ends up at -54, close to the progress bar at -48; the two should not show together. Props
  // after the spread win, so the waiting text takes the colour "name" while the locked one stays
  // "quiet".
  const caption = { size: 18, smallest: 14, width: 116, height: 40, y: -74, color: 'quiet' } as const
  return (
    <Box name="NHospitalPanelCell" width={120} height={156}>
      <HospitalCellComponent
        unit={unit}
        bar={bar}
        waitingNode={waiting}
        idleNode={idle}
        addNode={add}
        lockNode={lock}
        selectNode={selected}
      />
      <ItemCell y={20}>
        <Thing ref={unit} />
        <Box name="waiting" ref={waiting}>
          <Body text="hospital_waiting" {...caption} color="name" />
        </Box>
        <Picture name="idle" ref={idle} of="plaster" size={56} opacity={90} />
        <Picture name="forSale" ref={add} of="plus" size={56} />
        <Picture name="locked" ref={lock} of="lock" size={56}>
          <Body text="102195" {...caption} />
        </Picture>
        <Selected ref={selected} />
      </ItemCell>
      <Progress ref={bar} size="s" onPaper={true} width={99} y={-48} />
      <Box name="touch" width={120} height={156}>
        <Button clickEvents={[on(HospitalCellComponent, 'cellItemClick')]} />
      </Box>
    </Box>
  )
}
