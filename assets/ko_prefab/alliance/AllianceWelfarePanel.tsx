/*
 * Shows a single welfare gift in a dialog: who it is from, the reward and a claim button.
 * AllianceWelfarePanel holds the title and the card and handles the claim, while WelfareCard holds
 * the pieces that display the gift.
 */
import { Body, ClaimButton, Dialog, Inset, ItemCell, Name } from '#/assets/kit'
import { welfareParts } from '#/assets/kit/alliance/welfare'
import { PlayerHead } from '#/assets/kit/playerHead'
import { Label, on, prefab, ref } from '@/engine'
import { AllianceWelfarePanel } from '@/features/allianceHelp/welfare/AllianceWelfarePanel'
import { WelfareCard } from '@/features/allianceHelp/welfare/WelfareCard'

export default prefab(() => {
  // The title is a ref because the dialog has no fixed text for it. `parts` reaches beyond the
  // card's own inset: the reward cell is its sibling, yet its picture and count still belong to
  // WelfareCard.
  const [title, card, parts] = [ref(Label), ref(WelfareCard), welfareParts()]
  return (
    <Dialog name="AllianceWelfarePanel" titleRef={title} icon="gift" width={540} fit={true}>
      <AllianceWelfarePanel titleLabel={title} card={card} />
      <Inset ref={card} width={460} height={136}>
        <WelfareCard {...parts} />
        <PlayerHead ref={parts.headSpr} width={104} left={18} />
        <Name ref={parts.nameLabel} size={28} width={300} left={140} y={32} align="left" />
        <Body ref={parts.descLabel} width={300} height={60} left={140} y={-18} align="left" />
      </Inset>
      <ItemCell quality={3} of="coins" width={140} pictureRef={parts.itemSpr} countRef={parts.itemNumLabel} />
      <ClaimButton
        name="claim"
        text="102240"
        size="l"
        onClick={on(AllianceWelfarePanel, 'onClickRewardBtn')}
      />
    </Dialog>
  )
})
