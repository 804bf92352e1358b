/*
 * Builds a dialog with a scrolling list of throne buffs. ThroneBuffListPopup gets the list's ref,
 * and one buff cell is given to the list as its row.
 */
import { Dialog, LongList } from '#/assets/kit'
import { BuffCell } from '#/assets/kit/throne/BuffCell'
import { prefab, ref } from '@/engine'
import { ThroneBuffListPopup } from '@/features/throne/kingdom/ThroneBuffListPopup'
import { EntryList } from '@/ui/lists'

export default prefab(() => {
  const list = ref(EntryList)
  return (
    <Dialog name="ThroneBuffListPopup" title="kingdom_072" color="violet" height={430}>
      <ThroneBuffListPopup list={list} />
      <LongList ref={list} width={510} top={22} bottom={12}>
        <BuffCell width={500} />
      </LongList>
    </Dialog>
  )
})
