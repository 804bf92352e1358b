/*
 * Builds the VIP shop page: a three-column list with its cell written inline, and a text and icon
 * for when it is empty. VipShopComponent gets the list, while VipShopCellComponent sits in the
 * cell and gets the refs of the price, the lock plate and the discount tag.
 */
import { Box, Discount, FILL, LongList, Picture, Title } from '#/assets/kit'
import { GOOD_CORNER, GoodCell, goodParts, PRICE_Y } from '#/assets/kit/goodCell'
import { Label, Node, on, prefab, ref } from '@/engine'
import { VipShopCellComponent } from '@/features/vip/shop/VipShopCellComponent'
import { VipShopComponent } from '@/features/vip/shop/VipShopComponent'
import { EntryList } from '@/ui/lists'

export default prefab(() => {
  const [list, parts] = [ref(EntryList), goodParts()]
  // price and lock are passed as separate nodes so that the plate can stand in for the price
  // button. On the 146 wide plate the lock icon spans -65 to -35 from the centre, and the caption,
  // 98 wide around 14, runs from -35 to 63, so the two meet without overlapping.
  const [price, lock, lockLabel, off, offLabel] = [ref(Node), ref(Node), ref(Label), ref(Node), ref(Label)]
  return (
    <Box name="VipShop" {...FILL}>
      <VipShopComponent list={list} />
      <LongList ref={list} width={548} top={12} bottom={8} columns={3} empty="shop_empty" emptyIcon="crate">
        <GoodCell
          parts={parts}
          currency="gold"
          buttonRef={price}
          buy={() => on(VipShopCellComponent, 'buyBtnClick')}
        >
          <VipShopCellComponent
            {...parts}
            priceNode={price}
            unlockNode={lock}
            unlockLabel={lockLabel}
            offNode={off}
            offLabel={offLabel}
          />
          <Picture name="locked" ref={lock} of="kit/button_grey_s" width={146} y={PRICE_Y}>
            <Picture of="lock" size={30} left={8} y={2} />
            <Title ref={lockLabel} size={21} width={98} x={14} y={2} />
          </Picture>
          <Discount ref={off} textRef={offLabel} {...GOOD_CORNER} />
        </GoodCell>
      </LongList>
    </Box>
  )
})
