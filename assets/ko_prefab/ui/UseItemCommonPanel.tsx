/*
 * Builds the dialog for choosing an item to use, or paying gold instead. The list starts empty:
 * `UseItemCommonPanel` gets its content node together with the `item` prefab for the rows. The
 * component also gets both buttons and the price label, and handles the click on either button.
 */
import {
  Body,
  Box,
  Dialog,
  Line,
  List,
  Name,
  Picture,
  PriceButton,
  Quiet,
  Row,
  TextButton,
} from '#/assets/kit'
import Cell from '#/assets/ko_prefab/item/PropItem'
import { instantiate, Label, Node, on, prefab, RichText, ref } from '@/engine'
import { UseItemCommonPanel } from '@/features/bag/use/UseItemCommonPanel'
import { UseItemRow } from '@/features/bag/use/UseItemRow'
import { KeyButton } from '@/ui/controls'
import { PropItem } from '@/ui/items'

/**
 * Shared by the row and its highlight, so the highlight covers the row exactly.
 */
const ROW = { width: 500, height: 104 }

/**
 * Prefab of one row. The click goes to `UseItemRow` on the row itself, not to the dialog. The
 * highlight comes before the cell and the texts, so it covers the row's background but not its
 * contents. The owned count is rich text, unlike the other two labels.
 */
const item = prefab(() => {
  const [cell, name, desc, owned, chosen] = [ref(PropItem), ref(Label), ref(Label), ref(RichText), ref(Node)]
  return (
    <Row {...ROW}>
      <UseItemRow cell={cell} nameLabel={name} descLabel={desc} ownedLabel={owned} selectedNode={chosen} />
      <KeyButton clickEvents={[on(UseItemRow, 'click')]} />
      <Picture ref={chosen} of="kit/row_own" {...ROW} active={false} />
      <Box ref={cell} scale={0.82} x={-196}>
        {instantiate(Cell)}
      </Box>
      <Name ref={name} x={-140} y={30} width={370} align="left" />
      <Body ref={desc} size={20} x={-140} y={0} width={370} align="left" />
      <Quiet ref={owned} rich={true} x={-140} y={-30} width={370} align="left" />
    </Row>
  )
})

export default prefab(() => {
  // The buttons are held as `KeyButton`, not as plain nodes, so the panel can work with the button
  // component itself.
  const [rows, use, pay, price] = [ref(Node), ref(KeyButton), ref(KeyButton), ref(Label)]
  return (
    <Dialog name="UseItemCommonPanel" title="102151" height={620}>
      <UseItemCommonPanel rows={rows} row={item} useBtn={use} payBtn={pay} priceLabel={price} />
      <Body text="102152" width={480} height={58} top={34} />
      <List contentRef={rows} width={512} height={334} top={100} gap={8} />
      <Line bottom={16} height={78} gap={0}>
        <TextButton ref={use} text="102156" size="l" onClick={on(UseItemCommonPanel, 'UseItemSpeed')} />
        <PriceButton
          ref={pay}
          text="102155"
          icon="gold"
          priceRef={price}
          onClick={on(UseItemCommonPanel, 'UseGoldSpeed')}
        />
      </Line>
    </Dialog>
  )
})
