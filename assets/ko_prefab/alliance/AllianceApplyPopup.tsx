/*
 * Lists the players who applied to join an alliance, with a button to accept and one to decline in
 * the row. The popup component holds the list and the wait sign, while AllianceApplyCell holds the
 * parts of one row. Button taps go to the cell and not to the popup, so a decision stays tied to
 * its row.
 */
import { Dialog, LongList, TextButton, WaitSign } from '#/assets/kit'
import { PlayerNote, PlayerPlate, ROW_BUTTON } from '#/assets/kit/alliance/members'
import { Label, Node, on, prefab, ref } from '@/engine'
import { AllianceApplyCell } from '@/features/alliance/joining/AllianceApplyCell'
import { AllianceApplyPopup } from '@/features/alliance/joining/AllianceApplyPopup'
import { PlayerFace } from '@/features/alliance/members/PlayerFace'
import { EntryList } from '@/ui/lists'

export default prefab(() => {
  const [list, waiting] = [ref(EntryList), ref(Node)]
  // The keys double as AllianceApplyCell's prop names, since the object is spread into it;
  // renaming one here breaks that wiring.
  const cell = { face: ref(PlayerFace), countryLabel: ref(Label), agreeBtn: ref(Node), refuseBtn: ref(Node) }
  // On the refuse button the colour comes before the ROW_BUTTON spread and y after it, so y wins
  // over a y in the shared props, while a colour added there would replace the red.
  return (
    <Dialog name="AllianceApplyPopup" title="102676" width={604} height={820}>
      <AllianceApplyPopup list={list} waitingNode={waiting} />
      <LongList ref={list} top={16} bottom={12} empty="alliance_no_applications" emptyIcon="tasks">
        <PlayerPlate name="applicant" ref={cell.face} height={148}>
          <AllianceApplyCell {...cell} />
          <PlayerNote ref={cell.countryLabel} />
          <TextButton
            name="agree"
            ref={cell.agreeBtn}
            text="alliance_accept"
            {...ROW_BUTTON}
            y={38}
            onClick={on(AllianceApplyCell, 'onAgreeBtnClick')}
          />
          <TextButton
            name="refuse"
            ref={cell.refuseBtn}
            text="alliance_decline"
            color="red"
            {...ROW_BUTTON}
            y={-32}
            onClick={on(AllianceApplyCell, 'onRefuseBtnClick')}
          />
        </PlayerPlate>
      </LongList>
      <WaitSign ref={waiting} />
    </Dialog>
  )
})
