/*
 * Builds the dialog for looking through treasure boxes, buying them and opening them. The box in
 * the middle can be tapped or changed with the arrows on both sides, and a horizontal list of
 * cells lies below it. `ShoppingMallPanel` receives refs to the parts that change and handles the
 * clicks wired here, including opening through `UseItem`. The bottom row holds three links: bag,
 * buffs and handbook.
 */
import {
  Body,
  Box,
  CountBadge,
  Dialog,
  Inset,
  Line,
  LongList,
  Picture,
  Selected,
  SignButton,
  TextButton,
  Value,
} from '#/assets/kit'
import { OpenOrBuy, TreasureBox } from '#/assets/kit/bag/treasure'
import { Thing } from '#/assets/kit/things'
import { Label, Mask, Node, on, prefab, ref, Skeleton } from '@/engine'
import { BoxButtons } from '@/features/bag/treasure/BoxButtons'
import { MallCell } from '@/features/bag/treasure/MallCell'
import { ShoppingMallPanel } from '@/features/bag/treasure/ShoppingMallPanel'
import { KeyButton } from '@/ui/controls'
import { PropItem } from '@/ui/items'
import { EntryList } from '@/ui/lists'

export default prefab(() => {
  // These refs are typed by component rather than by node, so the panel gets the list, the
  // skeleton and the button group directly.
  const [list, box, buttons] = [ref(EntryList), ref(Skeleton), ref(BoxButtons)]
  // `anchor` belongs to an empty box 100 below the centre of the box holder. It draws nothing and
  // serves only as a position, handed over as `tipAnchor`.
  const [previous, next, holder, anchor, badge] = [ref(Node), ref(Node), ref(Node), ref(Node), ref(Node)]
  const [count, countdown] = [ref(Label), ref(Label)]
  // Shared look of the three bottom links. Three widths of 168 and two gaps of 12 make 528, which
  // fits the dialog's 600; a wider link or a fourth one has to be checked against that.
  const link = { size: 'm', color: 'blue', width: 168 } as const
  // The banner picture is 262 high but its box only 224, so the `Mask` cuts off 38. Without the
  // mask the picture would run over the parts around it. The frame `offers/window` comes after it
  // and is therefore drawn on top.
  return (
    <Dialog name="ShoppingMallPanel" title="102254" width={600} height={1000}>
      <ShoppingMallPanel
        list={list}
        previousBtn={previous}
        nextBtn={next}
        box={box}
        boxHolder={holder}
        tipAnchor={anchor}
        countNode={badge}
        countLabel={count}
        countdownLabel={countdown}
        buttons={buttons}
      />
      <Box width={524} height={224} top={20}>
        <Mask />
        <Picture of="UI/ko_texture/ShoppingCenter" width={524} height={262} />
      </Box>
      <Picture of="offers/window" width={536} height={236} top={14} />
      <Box name="boxHolder" ref={holder} width={250} height={250} top={236}>
        <KeyButton clickEvents={[on(ShoppingMallPanel, 'onBoxClick')]} />
        <TreasureBox ref={box} scale={0.9} />
        <CountBadge ref={badge} textRef={count} x={104} y={70} scale={1.5} />
        <Box ref={anchor} y={-100} />
      </Box>
      <SignButton
        sign="back"
        ref={previous}
        left={24}
        top={330}
        onClick={on(ShoppingMallPanel, 'onPreviousClick')}
      />
      <SignButton
        sign="next"
        ref={next}
        right={24}
        top={330}
        onClick={on(ShoppingMallPanel, 'onNextClick')}
      />
      <Value ref={countdown} size={23} width={500} top={498} />
      <OpenOrBuy
        ref={buttons}
        top={542}
        openText="100176"
        onOpen={on(ShoppingMallPanel, 'UseItem')}
        buy={[
          ['102259', 1],
          ['102260', 10],
        ]}
        showsBoxes={true}
      />
      <Inset width={532} height={176} bottom={102}>
        <LongList ref={list} width={512} height={170} across={true}>
          <Cell />
        </LongList>
      </Inset>
      <Line bottom={22} height={62} gap={12}>
        <TextButton {...link} text="102090" onClick={on(ShoppingMallPanel, 'onBagClick')} />
        <TextButton {...link} text="treasure_buffs" onClick={on(ShoppingMallPanel, 'onBuffClick')} />
        <TextButton {...link} text="102255" onClick={on(ShoppingMallPanel, 'onHandbookClick')} />
      </Line>
    </Dialog>
  )
})

/**
 * Template cell for the horizontal list. `MallCell` gets the item widget, the name label and the
 * selection mark. The mark is a child of the `Thing`, so it follows the item's position without an
 * offset of its own. The name may shrink from size 19 down to 14 to fit its 132 by 44 area.
 */
function Cell(): Node {
  const [widget, name, selected] = [ref(PropItem), ref(Label), ref(Node)]
  return (
    <Box width={130} height={160}>
      <MallCell widget={widget} nameLabel={name} selectNode={selected} />
      <Thing ref={widget} y={22}>
        <Selected ref={selected} />
      </Thing>
      <Body ref={name} color="name" size={19} smallest={14} width={132} height={44} y={-58} />
    </Box>
  )
}
