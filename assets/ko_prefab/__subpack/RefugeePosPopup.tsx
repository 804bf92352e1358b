/*
 * Lays out a dialog with a long list of camps, and a text and icon for when it is empty. The
 * single Row inside LongList is the pattern for an entry.
 */
import { Dialog, LongList, Picture, Row } from '#/assets/kit'
import { Button, Label, on, prefab, ref } from '@/engine'
import { RefugeePosCell, RefugeePosPopup } from '@/features/refugees/RefugeePosPopup'
import { EntryList } from '@/ui/lists'

export default prefab(() => {
  // The place label belongs to the row, and RefugeePosCell in that same row gets it; a tap on the
  // row also goes to that cell, not to the popup.
  const [list, place] = [ref(EntryList), ref(Label)]
  return (
    <Dialog name="RefugeePosPopup" title="Refugee_005" width={560} height={630}>
      <RefugeePosPopup list={list} />
      <LongList ref={list} width={500} top={26} bottom={14} empty="refugee_no_camps" emptyIcon="mail">
        <Row
          name="camp"
          picture="image/world_unit/monster_camp"
          title="Refugee_006"
          textRef={place}
          width={492}
          room={80}
        >
          <RefugeePosCell posLabel={place} />
          <Button clickEvents={[on(RefugeePosCell, 'onClick')]} />
          <Picture of="kit/next" right={16} y={3} />
        </Row>
      </LongList>
    </Dialog>
  )
})
