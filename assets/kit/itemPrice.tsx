/*
 * Builds the panel for a cost in items and hands its icon, count text and add key to `ItemPrice`,
 * which also receives the key's tap.
 */
import { Node, on, PriceTag, RichText, ref } from '@/engine'
import { ItemPrice, PropItem } from '@/ui/items'
import type { AnyRef, Holding } from './Box'
import { type Handler, SignButton } from './buttons'
import { Inset } from './frames'
import { Body, Name } from './texts'
import { Thing } from './things'

interface Priced extends Holding {
  /** The button that takes the items. */
  of: AnyRef
  /**
   * Becomes the single entry in the `changeEvents` of `ItemPrice`.
   */
  onChange: Handler
}

/** What something costs in items, with a key to the gold shop. `ref(ItemPrice)` refers to it. */
export function ItemCost({ of: button, onChange, ...place }: Priced): Node {
  const [icon, counts, more] = [ref(PropItem), ref(RichText), ref(Node)]
  // The size follows the spread of `place`, so a caller can move or rename the panel but not
  // resize it. The offsets inside count on that: the counts run from 132 to 412 of 490.
  return (
    <Inset name="price" {...place} width={490} height={130}>
      <ItemPrice ItemIcon={icon} LabItem={counts} getItemButton={more} changeEvents={[onChange]} />
      <Thing ref={icon} left={16} />
      <Name text="102183" left={132} y={22} width={260} align="left" />
      <Body ref={counts} rich={true} color="white" left={132} y={-18} width={280} height={34} align="left">
        <PriceTag of={button} />
      </Body>
      <SignButton
        name="getItem"
        ref={more}
        sign="add"
        right={18}
        onClick={on(ItemPrice, 'getItemBtnClick')}
      />
    </Inset>
  )
}
