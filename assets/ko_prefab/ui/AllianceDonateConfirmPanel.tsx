/*
 * Builds the dialog that asks before a donation for coins. AllianceDonateConfirmPanel writes the
 * question, the two gains and the price, and its onClickDonateCoinBtn runs when the price button
 * is pressed.
 */
import { Body, Dialog, PriceButton } from '#/assets/kit'
import { DonationGains } from '#/assets/kit/alliance/science'
import { Label, on, prefab, ref } from '@/engine'
import { AllianceDonateConfirmPanel } from '@/features/allianceScience/AllianceDonateConfirmPanel'

export default prefab(() => {
  // All four are labels, so the types do not guard their order; the gains go on to DonationGains
  // and the price to the button.
  const [content, exp, honour, price] = [ref(Label), ref(Label), ref(Label), ref(Label)]
  return (
    <Dialog name="AllianceDonateConfirmPanel" title="100127" width={540} fit={true}>
      <AllianceDonateConfirmPanel
        LabContent={content}
        LabGetExp={exp}
        LabGetScore={honour}
        LabCoinCost={price}
      />
      <Body ref={content} size={23} width={450} />
      <DonationGains expRef={exp} honourRef={honour} />
      <PriceButton
        name="donateAnyway"
        text="league_donate_003"
        icon="coin"
        width={300}
        priceRef={price}
        onClick={on(AllianceDonateConfirmPanel, 'onClickDonateCoinBtn')}
      />
    </Dialog>
  )
})
