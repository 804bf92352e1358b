/*
 * Builds the dialog that lists gift receivers. The list ref goes both to ThroneGiftRecordPopup and
 * to the LongList, and the list's one child is the row layout. A click on a row goes to
 * GiftReceiverRow, which gets the same head and name refs that the row fills.
 */
import { Dialog, LongList, Row } from '#/assets/kit'
import { PlayerHead } from '#/assets/kit/playerHead'
import { Button, Label, on, prefab, ref } from '@/engine'
import { GiftReceiverRow, ThroneGiftRecordPopup } from '@/features/throne/gifts/ThroneGiftRecordPopup'
import { EntryList } from '@/ui/lists'
import { Avatar } from '@/ui/widgets/Avatar'

export default prefab(() => {
  // The head ends at 14 + 70 = 84, so the row's indent of 98 leaves 14 before the name.
  const [list, head, name] = [ref(EntryList), ref(Avatar), ref(Label)]
  return (
    <Dialog name="ThroneGiftRecordPopup" title="kingdom_043" color="violet" width={540} height={600}>
      <ThroneGiftRecordPopup list={list} />
      <LongList ref={list} width={474} top={20} bottom={12} empty="kingdom_no_receivers" emptyIcon="gift">
        <Row name="receiver" width={464} titleRef={name} indent={98} room={20}>
          <GiftReceiverRow icon={head} playerName={name} />
          <Button clickEvents={[on(GiftReceiverRow, 'onPlayerClick')]} pressedScale={0.98} />
          <PlayerHead ref={head} width={70} left={14} y={3} />
        </Row>
      </LongList>
    </Dialog>
  )
})
