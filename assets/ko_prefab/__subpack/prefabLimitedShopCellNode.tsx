/*
 * Builds one good of the limited shop from the common good cell, adding a discount mark and a
 * sold-out ribbon. LimitedShopCellComponent gets the common parts and the added ones.
 */
import { Box, Discount, Ribbon } from '#/assets/kit'
import { GOOD_CORNER, GoodCell, goodParts } from '#/assets/kit/goodCell'
import { Label, Node, on, prefab, ref } from '@/engine'
import { LimitedShopCellComponent } from '@/features/gifts/limitedShop/LimitedShopCellComponent'

export default prefab(() => {
  // The sold-out node starts hidden, and its zIndex of 1 keeps the ribbon above the cell.
  const [parts, soldOut, off, offLabel] = [goodParts(), ref(Node), ref(Node), ref(Label)]
  return (
    <GoodCell parts={parts} currency="gold" buy={() => on(LimitedShopCellComponent, 'onItemClick')}>
      <LimitedShopCellComponent
        propItem={parts.propItem}
        LabName={parts.nameLabel}
        LabPrice={parts.priceLabel}
        DiscountNode={off}
        LabDiscount={offLabel}
        SoldOutNode={soldOut}
      />
      <Discount ref={off} textRef={offLabel} {...GOOD_CORNER} />
      <Box name="soldOut" ref={soldOut} y={44} angle={12} scale={0.8} zIndex={1} active={false}>
        <Ribbon text="shop_limit_sold_out" width={170} />
      </Box>
    </GoodCell>
  )
})
