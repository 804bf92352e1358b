/*
 * Lays out the air drop exchange dialog: a line for the refresh time above a long list whose row
 * is an ExchangePlate.
 */
import { Dialog, LongList, Value } from '#/assets/kit'
import { ExchangePlate } from '#/assets/kit/activities/exchange'
import { Label, prefab, ref } from '@/engine'
import { AirDropExchangePanel } from '@/features/airDrops/AirDropExchangePanel'
import { EntryList } from '@/ui/lists'

export default prefab(() => {
  // Each ref is shared by the panel component and the element that fills it. The list begins at
  // 68, below the time text at 22.
  const [list, time] = [ref(EntryList), ref(Label)]
  return (
    <Dialog name="AirDropExchangePanel" title="deploy_029" icon="airdrop" width={604} height={860}>
      <AirDropExchangePanel list={list} LabRefreshTime={time} />
      <Value ref={time} name="time" size={24} width={500} top={22} />
      <LongList ref={list} width={554} top={68} bottom={14} empty="deploy_no_trades" emptyIcon="airdrop">
        <ExchangePlate />
      </LongList>
    </Dialog>
  )
})
