/*
 * Builds a dialog for a purchase paid either with an item or with gold. ItemCost shows the item
 * price and calls ShowData on a change, which lets the panel bring its buttons up to date.
 */
import { Body, Dialog, PriceButton, TextButton } from '#/assets/kit'
import { ItemCost } from '#/assets/kit/itemPrice'
import { Label, Node, on, prefab, ref } from '@/engine'
import { HostipalLearnPanel } from '@/features/hospital/HostipalLearnPanel'
import { KeyButton } from '@/ui/controls'
import { ItemPrice } from '@/ui/items'

export default prefab(() => {
  const [price, add, gold, goldLabel] = [ref(ItemPrice), ref(KeyButton), ref(Node), ref(Label)]
  // Gives both buttons the same size and place, so only one may show at a time. They also share
  // OnLearnClick, which gets no argument telling which one was pressed.
  const buy = { size: 'l', width: 280, bottom: 22 } as const
  return (
    <Dialog name="HostipalLearnPanel" title="102215" height={450}>
      <HostipalLearnPanel price={price} addBtn={add} goldBtn={gold} goldLabel={goldLabel} />
      <Body text="102218" top={24} height={70} />
      <ItemCost ref={price} of={add} top={110} onChange={on(HostipalLearnPanel, 'ShowData')} />
      <TextButton
        name="buy"
        ref={add}
        text="102216"
        {...buy}
        onClick={on(HostipalLearnPanel, 'OnLearnClick')}
      />
      <PriceButton
        name="buyForGold"
        ref={gold}
        text="102217"
        icon="gold"
        priceRef={goldLabel}
        {...buy}
        onClick={on(HostipalLearnPanel, 'OnLearnClick')}
      />
    </Dialog>
  )
})
