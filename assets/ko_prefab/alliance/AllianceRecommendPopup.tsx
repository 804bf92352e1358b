/*
 * Lays out a small dialog that recommends one alliance, with badge, name and a line of text filled
 * through refs. The whole info area is one button for the details, and the join button below calls
 * a second method of the same component.
 */
import { Body, Dialog, Inset, Name, Picture, TextButton } from '#/assets/kit'
import { AllianceBadge } from '#/assets/kit/allianceBadge'
import { Button, Label, on, prefab, ref, Sprite } from '@/engine'
import { AllianceRecommendPopup } from '@/features/alliance/joining/AllianceRecommendPopup'

export default prefab(() => {
  // The pitch is passed on under another name, dialogLabel.
  const [icon, name, pitch] = [ref(Sprite), ref(Label), ref(Label)]
  // The info picture carries no handler of its own; the Button belongs to the Inset around it.
  return (
    <Dialog name="AllianceRecommendPopup" title="102175" width={520} fit={true}>
      <AllianceRecommendPopup icon={icon} nameLabel={name} dialogLabel={pitch} />
      <Inset name="info" width={440} height={220}>
        <Button clickEvents={[on(AllianceRecommendPopup, 'onInfoBtnClick')]} pressedScale={0.98} />
        <AllianceBadge ref={icon} size={144} top={12} />
        <Name ref={name} size={30} width={410} bottom={14} />
        <Picture of="info" size={40} top={12} right={12} />
      </Inset>
      <Body ref={pitch} size={24} width={430} height={70} />
      <TextButton name="join" text="102601" size="l" onClick={on(AllianceRecommendPopup, 'onJoinBtnClick')} />
    </Dialog>
  )
})
