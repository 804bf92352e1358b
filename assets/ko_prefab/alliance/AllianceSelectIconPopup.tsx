/*
 * Lets the player choose an alliance badge, from a row of choices or at random, with a large
 * preview above. AllianceSelectIconPopup gets the preview sprite and the selection marks; a tap on
 * a cell sends it that cell's number as a string, and the two buttons below call its random and
 * confirm handlers.
 */
import { Dialog, Inset, Line, Selected, TextButton } from '#/assets/kit'
import { AllianceBadge } from '#/assets/kit/allianceBadge'
import { ICON_NUM } from '@/data/alliance'
import { Button, Node, on, prefab, ref, Sprite } from '@/engine'
import { AllianceSelectIconPopup } from '@/features/alliance/form/AllianceSelectIconPopup'

export default prefab(() => {
  const preview = ref(Sprite)
  // One mark per badge, in badge order. Marks count from 0 but badges from 1: the first cell holds
  // `marks[0]`, is named "1", shows totem 1 and sends "1" to `onCellClick`.
  const marks = Array.from({ length: ICON_NUM }, () => ref(Node))
  return (
    <Dialog name="AllianceSelectIconPopup" title="102583" width={520} fit={true}>
      <AllianceSelectIconPopup curIcon={preview} marks={marks} />
      <AllianceBadge ref={preview} size={170} />
      <Line name="content" height={110} gap={20}>
        {marks.map((mark, i) => (
          <Inset name={String(i + 1)} width={99} height={99}>
            <Button clickEvents={[on(AllianceSelectIconPopup, 'onCellClick', String(i + 1))]} />
            <AllianceBadge name="icon" totem={i + 1} size={84} />
            <Selected name="select" ref={mark} />
          </Inset>
        ))}
      </Line>
      <Line height={62} gap={14}>
        <TextButton
          name="random"
          text="102649"
          color="blue"
          onClick={on(AllianceSelectIconPopup, 'onRandomBtnClick')}
        />
        <TextButton name="confirm" text="102252" onClick={on(AllianceSelectIconPopup, 'onConfirmBtnClick')} />
      </Line>
    </Dialog>
  )
})
