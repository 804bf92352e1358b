/*
 * Shows a ranking in a dialog, with a small note above a long list. The component receives the
 * title, the note and the list by ref, and the list shows its own text and icon when it is empty.
 */
import { Dialog, LongList, Quiet } from '#/assets/kit'
import { RankPlate } from '#/assets/kit/ranking'
import { Label, prefab, ref } from '@/engine'
import { ActivityRankListCompent } from '@/features/activities/ranks/ActivityRankListCompent'
import { EntryList } from '@/ui/lists'

export default prefab(() => {
  const [title, counted, list] = [ref(Label), ref(Label), ref(EntryList)]
  // Rows are 528 wide inside a list of 536, so widen both together.
  return (
    <Dialog name="prefabActivityRankListNode" titleRef={title} icon="podium" width={590} height={900}>
      <ActivityRankListCompent tittleLabel={title} typeLabel={counted} list={list} />
      <Quiet ref={counted} size={22} right={28} top={16} align="right" />
      <LongList ref={list} width={536} top={52} bottom={12} empty="rank_empty" emptyIcon="podium">
        <RankPlate icon="medal" width={528} plain={true} />
      </LongList>
    </Dialog>
  )
})
