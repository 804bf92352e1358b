/*
 * Builds a confirmation dialog that lists items with their amounts, above one button to close and
 * one to confirm. `UseItemListPopup` gets the empty list content, a row to fill it with, and the
 * prefab for the item picture.
 */
import { Body, Box, Dialog, List, Name, Picture, TextButton, Value } from '#/assets/kit'
import PropItem from '#/assets/ko_prefab/item/PropItem'
import { Label, Node, on, prefab, ref } from '@/engine'
import { UseItemListPopup } from '@/ui/items/UseItemListPopup'

export default prefab(() => {
  // `row` is a hidden node inside the dialog, not a prefab. Its inner nodes are not handed over by
  // ref, so keep the names `propItemNode`, `name` and `num`.
  const [rows, row] = [ref(Node), ref(Node)]
  // `title` refers to the dialog's own heading, so the component can replace the default text
  // 102555.
  const [title, words] = [ref(Label), ref(Label)]
  return (
    <Dialog name="UseItemListPopup" title="102555" titleRef={title} height={654}>
      <UseItemListPopup content={rows} cell={row} title={title} desc={words} propItem={PropItem} />
      <Body ref={words} width={490} height={62} top={36} />
      <List contentRef={rows} top={104} bottom={106} width={512} />
      <Picture ref={row} name="cell" of="kit/row" active={false} width={500} height={112}>
        <Box name="propItemNode" x={-188} y={2} scale={0.9} />
        <Name name="name" width={250} left={126} align="left" y={2} />
        <Value name="num" width={90} right={22} align="right" y={2} />
      </Picture>
      <TextButton
        text="102251"
        color="blue"
        width={240}
        x={-128}
        bottom={24}
        onClick={on(UseItemListPopup, 'close')}
      />
      <TextButton
        text="102252"
        width={240}
        x={128}
        bottom={24}
        onClick={on(UseItemListPopup, 'onSureBtnClick')}
      />
    </Dialog>
  )
})
