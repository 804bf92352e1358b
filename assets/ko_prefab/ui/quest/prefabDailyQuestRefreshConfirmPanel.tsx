/*
 * Builds the dialog that offers to swap a daily quest or to finish it for gold. The swap has a
 * free and a paid button in the same place, and DailyQuestRefreshConfirmComponent gets both nodes
 * and both price labels.
 */
import { Body, Dialog, PriceButton, TextButton } from '#/assets/kit'
import { Label, Node, on, prefab, ref } from '@/engine'
import { DailyQuestRefreshConfirmComponent } from '@/features/quests/daily/DailyQuestRefreshConfirmComponent'

export default prefab(() => {
  const [cost, swapCost, free, paid] = [ref(Label), ref(Label), ref(Node), ref(Node)]
  // Spread into both swap buttons so that they match in name, text, place and handler. They would
  // cover each other if shown together, so one has to be hidden. The finish button mirrors them at
  // x 126.
  const swap = {
    name: 'swap',
    text: 'daily_task004',
    x: -126,
    bottom: 26,
    onClick: on(DailyQuestRefreshConfirmComponent, 'refreshBtnClick'),
  } as const
  return (
    <Dialog name="prefabDailyQuestRefreshConfirmPanel" title="100127" width={570} height={380}>
      <DailyQuestRefreshConfirmComponent
        costLabel={cost}
        swapLabel={swapCost}
        freeSwap={free}
        paidSwap={paid}
      />
      <Body text="daily_task007" size={25} width={470} height={130} top={30} />
      <TextButton {...swap} ref={free} size="l" color="blue" />
      <PriceButton {...swap} ref={paid} icon="gold" priceRef={swapCost} />
      <PriceButton
        name="finish"
        text="102193"
        icon="gold"
        priceRef={cost}
        x={126}
        bottom={26}
        onClick={on(DailyQuestRefreshConfirmComponent, 'finishedBtnClick')}
      />
    </Dialog>
  )
})
