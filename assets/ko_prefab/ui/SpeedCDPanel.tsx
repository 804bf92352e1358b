/*
 * Builds the dialog for shortening a running countdown, with a progress bar for the remaining time
 * on top. Below it are two alternative contents: an item list with a count picker and the time
 * saved, or a picture with a text for when there are no items. `SpeedCDPanel` receives refs to
 * both and to the two buttons, one spending gold and one using items. Moving the picker calls
 * `showSavedTime`, which ties the chosen count to the `saved` label.
 */
import {
  Body,
  Box,
  CountBar,
  Dialog,
  FILL,
  Inset,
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
import { Label, Node, on, ProgressBar, prefab, ref } from '@/engine'
import { SpeedCDPanel } from '@/features/speedups/SpeedCDPanel'
import { SpeedItemRow } from '@/features/speedups/SpeedItemRow'
import { CountPicker } from '@/ui/controls'
import { PropItem } from '@/ui/items'
import { EntryList } from '@/ui/lists'

export default prefab(() => {
  // `time` is the text on the progress bar, `saved` the line under the picker, and `price` the
  // amount on the gold button.
  const [time, saved, price] = [ref(Label), ref(Label), ref(Label)]
  const [bar, list, picker] = [ref(ProgressBar), ref(EntryList), ref(CountPicker)]
  // Both contents are built active and share the same area, so they overlap until `SpeedCDPanel`
  // hides one. The buttons stand in a line outside both contents and do not disappear with either
  // of them; they have refs of their own for that.
  const [withItems, without, use, buy] = [ref(Node), ref(Node), ref(Node), ref(Node)]
  return (
    <Dialog name="SpeedCDPanel" title="102283" height={640}>
      <SpeedCDPanel
        curCD={bar}
        curCDTime={time}
        haveItemsNode={withItems}
        noItemsNode={without}
        list={list}
        picker={picker}
        totalcdTime={saved}
        userItemBtn={use}
        buyBtn={buy}
        totalCoinCost={price}
      />
      <Progress ref={bar} textRef={time} onPaper={true} width={430} x={18} top={36}>
        <Picture of="clock" size={64} x={-226} />
      </Progress>
      <Box name="haveItems" ref={withItems} {...FILL}>
        <Quiet text="102441" top={90} width={500} />
        <Inset width={510} height={180} top={126}>
          <LongList ref={list} width={490} height={174} across={true} gap={4}>
            <Item />
          </LongList>
        </Inset>
        <CountBar ref={picker} width={500} top={318} onChange={on(SpeedCDPanel, 'showSavedTime')} />
        <Name name="saved" ref={saved} width={500} top={400} />
      </Box>
      <Box name="noItems" ref={without} y={10}>
        <Picture of="clockTrain" size={130} y={50} opacity={150} />
        <Body text="102444" color="quiet" size={24} height={70} y={-64} />
      </Box>
      <Line bottom={22} height={78} gap={14}>
        <PriceButton
          name="finish"
          ref={buy}
          text="102193"
          icon="gold"
          priceRef={price}
          onClick={on(SpeedCDPanel, 'UseGoldSpeed')}
        />
        <TextButton name="use" ref={use} text="102156" size="l" onClick={on(SpeedCDPanel, 'UseItemSpeed')} />
      </Line>
    </Dialog>
  )
})

/**
 * Template cell for the item list. The selection mark is a sibling of the icon here, not its
 * child, so both need the same y of 26; move one and the other must follow. The name stays within
 * 122 by 54 by shrinking from 18 to 13 at the least.
 */
function Item(): Node {
  const [icon, name, selected] = [ref(PropItem), ref(Label), ref(Node)]
  return (
    <Box name="SpeedItemRow" width={124} height={168}>
      <SpeedItemRow icon={icon} nameLabel={name} sel={selected} />
      <Thing ref={icon} y={26} />
      <Selected ref={selected} y={26} />
      <Body ref={name} color="name" size={18} smallest={13} width={122} height={54} y={-56} />
    </Box>
  )
}
