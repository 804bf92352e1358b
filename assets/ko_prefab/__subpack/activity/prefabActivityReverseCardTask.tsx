/*
 * Builds the task tab of the card game: a purchase box for ammunition on top and a scrolling list
 * of tasks below. The panel component fills labels and list through refs, and the two buy buttons
 * call separate methods for one and for ten.
 */
import { Box, FILL, Inset, LongList, PriceButton, Quiet, Value } from '#/assets/kit'
import { TargetPlate } from '#/assets/kit/activities'
import { Thing } from '#/assets/kit/things'
import { Label, on, prefab, ref } from '@/engine'
import {
  ActivityReverseCardTaskItem,
  ActivityReverseCardTaskPanel,
} from '@/features/eventGames/cards/ActivityReverseCardTaskPanel'
import { PropItem } from '@/ui/items'
import { EntryList } from '@/ui/lists'

export default prefab(() => {
  const parts = {
    ammunitionCell: ref(PropItem),
    buyTimesLabel: ref(Label),
    oneTimeDiamondNum: ref(Label),
    tenTimesDiamondNum: ref(Label),
    list: ref(EntryList),
  }
  // Shared by both buy buttons; x is set on each. With width 184, centres at -38 and 158 span -130
  // to 54 and 66 to 250, so they stay 12 apart and inside the half width of 264.
  const buy = { icon: 'gold', width: 184, y: -18 } as const
  // The list starts at 166, 10 below the purchase box that ends at 18 + 138 = 156. Its single
  // child is the row layout, and the row callback spreads the props it is given into the task item
  // component, which ties that component to the plate.
  return (
    <Box name="prefabActivityReverseCardTask" {...FILL}>
      <ActivityReverseCardTaskPanel {...parts} />
      <Inset width={528} height={138} top={18}>
        <Thing ref={parts.ammunitionCell} left={16} />
        <Value ref={parts.buyTimesLabel} size={21} width={380} x={60} y={44} />
        <PriceButton
          name="buyOne"
          text="turn_card_btn003"
          priceRef={parts.oneTimeDiamondNum}
          {...buy}
          x={-38}
          onClick={on(ActivityReverseCardTaskPanel, 'onBuyOneClick')}
        />
        <PriceButton
          name="buyTen"
          text="turn_card_btn004"
          priceRef={parts.tenTimesDiamondNum}
          {...buy}
          x={158}
          onClick={on(ActivityReverseCardTaskPanel, 'onBuyTenClick')}
        />
      </Inset>
      <LongList
        ref={parts.list}
        width={556}
        top={166}
        bottom={48}
        gap={6}
        empty="activity_over"
        emptyIcon="tasks"
      >
        <TargetPlate width={548} height={114} row={row => <ActivityReverseCardTaskItem {...row} />} />
      </LongList>
      <Quiet text="turn_card_desc001" width={520} bottom={12} />
    </Box>
  )
})
