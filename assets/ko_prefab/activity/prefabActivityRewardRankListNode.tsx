/*
 * Shows prizes in a dialog with a long list, whose row template is a PrizePlate. The component
 * gets only the title and the list by ref.
 */
import { Dialog, LongList } from '#/assets/kit'
import { PrizePlate } from '#/assets/kit/activities/prizes'
import { Label, prefab, ref } from '@/engine'
import { ActivityRewardRankListCompent } from '@/features/activities/ranks/ActivityRewardRankListCompent'
import { EntryList } from '@/ui/lists'

export default prefab(() => {
  const [title, list] = [ref(Label), ref(EntryList)]
  // The PrizePlate here has no ref, since it is the template for the list's rows and not a row
  // that the component holds.
  return (
    <Dialog name="prefabActivityRewardRankListNode" titleRef={title} icon="gift" height={680}>
      <ActivityRewardRankListCompent tittleLabel={title} list={list} />
      <LongList ref={list} width={520} top={24} bottom={12}>
        <PrizePlate />
      </LongList>
    </Dialog>
  )
})
