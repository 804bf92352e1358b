/*
 * Builds the limited shop: a gold row with the refresh times and a refresh button, above a list of
 * goods in three columns. The list's cell is a separate prefab, instantiated here as the list's
 * child. LimitedShopComponent gets the refs and handles both kinds of refresh.
 */
import { Body, Box, FILL, LongList, Name, PriceButton, Row, TextButton } from '#/assets/kit'
import { Button, instantiate, Label, Node, on, prefab, ref } from '@/engine'
import { LimitedShopComponent } from '@/features/gifts/limitedShop/LimitedShopComponent'
import { EntryList } from '@/ui/lists'
import Cell from './prefabLimitedShopCellNode'

export default prefab(() => {
  // The keys are the component's prop names. The free button is held as a Node and the paid one as
  // a Button, so the two are reached differently.
  const parts = {
    list: ref(EntryList),
    BtnRefreshFree: ref(Node),
    BtnRefreshPay: ref(Button),
    LabRefreshPrice: ref(Label),
    LabRefreshTime: ref(Label),
    timeLabel: ref(Label),
  }
  const words = { left: 94, width: 250, align: 'left' } as const
  // The two smaller lines may shrink from 19 to 15 before they outgrow their height.
  const print = { size: 19, smallest: 15, height: 26, ...words }
  // The free and the paid button take the same place, so only one should be active at a time.
  const button = { width: 176, right: 16, y: 3 }
  return (
    <Box name="LimitedShop" {...FILL}>
      <LimitedShopComponent {...parts} />
      <Row color="gold" picture="clock" width={532} height={116} top={16}>
        <Name ref={parts.timeLabel} size={24} y={32} {...words} />
        <Body ref={parts.LabRefreshTime} y={2} {...print} />
        <Body text="102203" y={-24} {...print} />
        <TextButton
          name="freeRefresh"
          ref={parts.BtnRefreshFree}
          text="shop_limit_free"
          onClick={on(LimitedShopComponent, 'onFreeRefreshClick')}
          {...button}
        />
        <PriceButton
          name="paidRefresh"
          ref={parts.BtnRefreshPay}
          text="daily_task004"
          icon="gold"
          priceRef={parts.LabRefreshPrice}
          onClick={on(LimitedShopComponent, 'onPayRefreshClick')}
          {...button}
        />
      </Row>
      <LongList
        ref={parts.list}
        width={548}
        top={138}
        bottom={8}
        columns={3}
        empty="shop_empty"
        emptyIcon="crate"
      >
        {instantiate(Cell)}
      </LongList>
    </Box>
  )
})
