import { Box, Ribbon } from '#/assets/kit'
import { GoodCell, goodParts } from '#/assets/kit/goodCell'
import { Node, on, prefab, ref } from '@/engine'
import { LimitedShopCellComponent } from '@/features/gifts/limitedShop/LimitedShopCellComponent'

export default prefab(() => {
  const [parts, soldOut] = [goodParts(), ref(Node)]
  return (
    <GoodCell parts={parts} currency="gold" buy={() => on(LimitedShopCellComponent, 'onItemClick')}>
      <LimitedShopCellComponent
        propItem={parts.propItem}
        LabName={parts.nameLabel}
        LabPrice={parts.priceLabel}
        DiscountNode={parts.canBuyCountNode}
        LabDiscount={parts.canBuyCountLabel}
        SoldOutNode={soldOut}
      />
      <Box name="soldOut" ref={soldOut} y={44} angle={12} scale={0.8} zIndex={1} active={false}>
        <Ribbon text="shop_limit_sold_out" width={170} />
      </Box>
    </GoodCell>
  )
})
