/*
 * Lays out a page with a description, an item cost and a buy button. WareHouseLearnPanel gets all
 * three, shows its data again through ShowData when the cost reports a change, and handles the
 * purchase click.
 */
import { Body, Box, FILL, TextButton } from '#/assets/kit'
import { ItemCost } from '#/assets/kit/itemPrice'
import { Label, on, prefab, ref } from '@/engine'
import { WareHouseLearnPanel } from '@/features/warehouse/WareHouseLearnPanel'
import { KeyButton } from '@/ui/controls'
import { ItemPrice } from '@/ui/items'

export default prefab(() => {
  // The buy ref is used three times: by the panel, by the cost through `of`, and on the button
  // itself.
  const [description, price, buy] = [ref(Label), ref(ItemPrice), ref(KeyButton)]
  return (
    <Box name="WareHouseLearnPanel" {...FILL}>
      <WareHouseLearnPanel LabDesc={description} price={price} BtnResearch={buy} />
      <Body ref={description} size={24} top={36} height={90} />
      <ItemCost ref={price} of={buy} top={150} onChange={on(WareHouseLearnPanel, 'ShowData')} />
      <TextButton
        name="buy"
        ref={buy}
        text="102215"
        size="l"
        width={280}
        bottom={26}
        onClick={on(WareHouseLearnPanel, 'OnLearnClick')}
      />
    </Box>
  )
})
