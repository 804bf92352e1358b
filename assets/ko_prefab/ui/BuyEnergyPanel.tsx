/*
 * Lays out the energy page: the current energy on a bar, the recovery text, a sideways list of
 * things that restore energy, and a button to buy or to use. It has no dialog frame of its own and
 * fills its parent. `EnergyShopItem` handles a press on the shop cell, and `BuyEnergyPanel`
 * handles the two large buttons.
 */
import {
  Body,
  Box,
  FILL,
  Inset,
  ItemCell,
  LongList,
  Picture,
  PriceButton,
  Progress,
  Quiet,
  Selected,
  TextButton,
} from '#/assets/kit'
import { Thing } from '#/assets/kit/things'
import { Label, Node, on, ProgressBar, prefab, ref } from '@/engine'
import { BuyEnergyPanel } from '@/features/bag/energy/BuyEnergyPanel'
import { EnergyShopItem } from '@/features/bag/energy/EnergyShopItem'
import { KeyButton } from '@/ui/controls'
import { PropItem } from '@/ui/items'
import { EntryList } from '@/ui/lists'

export default prefab(() => {
  const [energy, recovery, price] = [ref(Label), ref(Label), ref(Label)]
  // `buy` and `use` both sit at bottom 22, so just one of them should be active at a time. `buy`
  // is held as a `KeyButton` and `use` as a plain node, so the component can do no more than reach
  // the node's own members on the latter.
  const [bar, list, buy, use] = [ref(ProgressBar), ref(EntryList), ref(KeyButton), ref(Node)]
  return (
    <Box name="BuyEnergyPanel" {...FILL}>
      <BuyEnergyPanel
        energyLabel={energy}
        energyBar={bar}
        recoverLabel={recovery}
        list={list}
        buyBtn={buy}
        priceLabel={price}
        useBtn={use}
      />
      <Body text="102074" width={500} height={34} top={20} />
      <Progress ref={bar} textRef={energy} color="yellow" width={420} x={14} top={68}>
        <Picture of="bolt" size={60} x={-216} />
      </Progress>
      <Quiet ref={recovery} width={500} top={106} />
      <Inset width={516} height={176} top={146}>
        <LongList ref={list} width={496} height={170} across={true} gap={4}>
          <Cell />
        </LongList>
      </Inset>
      <PriceButton
        name="buy"
        ref={buy}
        text="102075"
        icon="gold"
        priceRef={price}
        bottom={22}
        onClick={on(BuyEnergyPanel, 'BuyEngergy')}
      />
      <TextButton
        name="use"
        ref={use}
        text="102076"
        size="l"
        bottom={22}
        onClick={on(BuyEnergyPanel, 'UseItem')}
      />
    </Box>
  )
})

/**
 * One cell serves two kinds of entry: a bolt for the shop offer and a `Thing` for an item. Both
 * are centred at y 22 and cover each other, so one has to be hidden.
 */
function Cell(): Node {
  // `selected` is a sibling of both faces, at the same y 22, and not a child of either. It
  // therefore marks the cell whichever face is showing.
  const [widget, name, face, selected] = [ref(PropItem), ref(Label), ref(Node), ref(Node)]
  return (
    <Box name="EnergyShopItem" width={120} height={160}>
      <EnergyShopItem widget={widget} shopFace={face} selectNode={selected} nameLabel={name} />
      <ItemCell
        name="shop"
        ref={face}
        of="bolt"
        quality={5}
        y={22}
        onClick={on(EnergyShopItem, 'OnShopItemClick')}
      />
      <Thing ref={widget} y={22} />
      <Selected ref={selected} y={22} />
      <Body ref={name} color="name" size={19} smallest={14} width={118} height={44} y={-58} />
    </Box>
  )
}
