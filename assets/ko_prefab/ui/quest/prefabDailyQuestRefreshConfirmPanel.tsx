import { Body, Dialog, PriceButton, TextButton } from '#/assets/kit'
import { Label, on, prefab, ref } from '@/engine'
import { DailyQuestRefreshConfirmComponent } from '@/features/quests/daily/DailyQuestRefreshConfirmComponent'

export default prefab(() => {
  const cost = ref(Label)
  return (
    <Dialog name="prefabDailyQuestRefreshConfirmPanel" title="100127" width={570} height={380}>
      <DailyQuestRefreshConfirmComponent costLabel={cost} />
      <Body text="daily_task007" size={25} width={470} height={130} top={30} />
      <TextButton
        name="swap"
        text="daily_task004"
        size="l"
        color="blue"
        x={-126}
        bottom={26}
        onClick={on(DailyQuestRefreshConfirmComponent, 'refreshBtnClick')}
      />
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
