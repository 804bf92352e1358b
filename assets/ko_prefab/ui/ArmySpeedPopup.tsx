/*
 * Lays out the popup for cutting training time: a progress bar with the time left, a four-column
 * list of trainee cells and two rows of buttons, one paying with gold and one using items. The
 * refs are made first, handed to the `ArmySpeedPopup` component as props, and filled by the kit
 * nodes further down the same tree. Clicks run the other way: `on(Component, 'method')` names the
 * handler by a string, so a renamed method has to be renamed here too.
 */
import {
  Box,
  Dialog,
  IconButton,
  Inset,
  ItemCell,
  Line,
  LongList,
  Picture,
  PriceButton,
  Progress,
  Selected,
  TextButton,
} from '#/assets/kit'
import { Thing } from '#/assets/kit/things'
import { Button, Label, Node, on, ProgressBar, prefab, ref } from '@/engine'
import { ArmySpeedPopup } from '@/features/speedups/ArmySpeedPopup'
import { TraineeCell } from '@/features/speedups/TraineeCell'
import { KeyButton } from '@/ui/controls'
import { PropItem } from '@/ui/items'
import { EntryList } from '@/ui/lists'

/**
 * Two buttons of 246 and the gap of 14 take 506, which fits the dialog's width of 590.
 */
const FOR_GOLD = { icon: 'gold', width: 246 } as const
/**
 * The width has to match the gold buttons if the two rows are to line up, since either row can
 * stand in the same place.
 */
const WITH_ITEMS = { size: 'l', width: 246 } as const

export default prefab(() => {
  const [time, one, all] = [ref(Label), ref(Label), ref(Label)]
  const [bar, list, useOne] = [ref(ProgressBar), ref(EntryList), ref(KeyButton)]
  // Both rows sit at bottom 22 with height 78, so they cover each other. The component holds the
  // two nodes and can show one row while it hides the other; with both active the buttons would
  // overlap.
  const [withGold, withItems] = [ref(Node), ref(Node)]
  return (
    <Dialog name="ArmySpeedPopup" title="102283" width={590} height={640}>
      <ArmySpeedPopup
        curCD={bar}
        leftTime={time}
        list={list}
        speedUseGold={withGold}
        oneSpeedGold={one}
        allSpeedGold={all}
        speedUseProp={withItems}
        speedUsePropBtn={useOne}
      />
      <Progress ref={bar} textRef={time} onPaper={true} width={440} x={18} top={36}>
        <Picture of="clockTrain" size={64} x={-232} />
      </Progress>
      <Inset top={96} bottom={118} width={520}>
        <LongList ref={list} width={500} top={8} bottom={8} columns={4} gap={4}>
          <Cell />
        </LongList>
      </Inset>
      <Line ref={withGold} bottom={22} height={78} gap={14}>
        <PriceButton
          name="finish"
          text="102193"
          priceRef={one}
          {...FOR_GOLD}
          onClick={on(ArmySpeedPopup, 'onSpeedOneBtnClick')}
        />
        <PriceButton
          name="finishAll"
          text="102284"
          priceRef={all}
          {...FOR_GOLD}
          onClick={on(ArmySpeedPopup, 'onSpeedAllBtnClick')}
        />
      </Line>
      <Line ref={withItems} bottom={22} height={78} gap={14}>
        <TextButton
          name="speedUp"
          ref={useOne}
          text="102211"
          color="blue"
          {...WITH_ITEMS}
          onClick={on(ArmySpeedPopup, 'onSpeedUsePropClick')}
        />
        <TextButton
          name="speedUpAll"
          text="102284"
          {...WITH_ITEMS}
          onClick={on(ArmySpeedPopup, 'onSpeedAllUsePropClick')}
        />
      </Line>
    </Dialog>
  )
})

/**
 * Serves as the list's cell. Four cells of 120 with three gaps of 4 need 492 of the list's 500, so
 * a wider cell also needs a wider list or fewer columns.
 */
function Cell(): Node {
  const [icon, bar, selected] = [ref(PropItem), ref(ProgressBar), ref(Node)]
  // The touch box spans the whole 120 by 150 cell, and the cancel button lies inside that area
  // near a corner. They call different handlers of the same component, so the order of these two
  // siblings matters for which one gets the press.
  return (
    <Box name="TraineeCell" width={120} height={150}>
      <TraineeCell icon={icon} bar={bar} select={selected} />
      <ItemCell y={6}>
        <Thing ref={icon} />
        <Selected ref={selected} />
      </ItemCell>
      <Progress ref={bar} size="s" onPaper={true} width={99} y={-60} />
      <Box name="touch" width={120} height={150}>
        <Button clickEvents={[on(TraineeCell, 'onItemClick')]} />
      </Box>
      <IconButton
        name="cancel"
        icon="cross"
        color="cream"
        scale={0.66}
        x={40}
        y={52}
        onClick={on(TraineeCell, 'onItemDeleteClick')}
      />
    </Box>
  )
}
