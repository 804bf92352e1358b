/*
 * Lays out the alliance invitation: a player's head with a text beside it, then a line with the
 * item and its number, then the button that calls onUseClick. The dialog has a width but no
 * height, and fits itself to its content.
 */
import { Body, Dialog, Inset, ItemCell, Line, Snug, TextButton, Title } from '#/assets/kit'
import { PlayerHead } from '#/assets/kit/playerHead'
import { Label, on, prefab, ref, Sprite } from '@/engine'
import { AllianceInvitePanel } from '@/features/alliance/members/AllianceInvitePanel'
import { Avatar } from '@/ui/widgets/Avatar'

export default prefab(() => {
  // The keys are AllianceInvitePanel's property names. PlayerIcon is a ref to an Avatar, so it
  // must go to PlayerHead and not to a plain picture.
  const parts = {
    LabName: ref(Label),
    PlayerIcon: ref(Avatar),
    ItemIcon: ref(Sprite),
    LabItemNum: ref(Label),
  }
  return (
    <Dialog name="AllianceInvitePanel" title="league_move_001" width={540} fit={true}>
      <AllianceInvitePanel {...parts} />
      <Inset width={460} height={136}>
        <PlayerHead ref={parts.PlayerIcon} left={16} />
        <Body ref={parts.LabName} size={23} width={320} height={120} left={126} align="left" />
      </Inset>
      <Line height={99} gap={16}>
        <Snug text="league_move_004" color="plain" size={25} width={240} />
        <ItemCell quality={3} pictureRef={parts.ItemIcon}>
          <Title ref={parts.LabItemNum} text={1} size={26} width={40} x={28} y={-30} />
        </ItemCell>
      </Line>
      <TextButton
        name="use"
        text="league_move_003"
        size="l"
        width={300}
        onClick={on(AllianceInvitePanel, 'onUseClick')}
      />
    </Dialog>
  )
})
