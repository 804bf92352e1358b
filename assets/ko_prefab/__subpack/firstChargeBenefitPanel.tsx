/*
 * Builds the first purchase page: a banner, a pitch text, the rewards and a buy button, with a
 * bonus row at the bottom. The component gets refs to all the changing pieces. The bonus button
 * calls getClick, while the buy button gets no click handler here and is reached as an
 * OfferButton.
 */
import { Body, Box, ClaimButton, FILL, Inset, Line, Picture, Ribbon, Row } from '#/assets/kit'
import { BuyButton } from '#/assets/kit/offers'
import { Label, Node, on, prefab, ref, Sprite } from '@/engine'
import { FirstChargeBenefitPanel } from '@/features/offers/firstCharge/FirstChargeBenefitPanel'
import { OfferButton } from '@/features/offers/pay/OfferButton'
import { KeyButton } from '@/ui/controls'

export default prefab(() => {
  const [banner, pitch, rewards] = [ref(Sprite), ref(Label), ref(Node)]
  const [charge, get] = [ref(OfferButton), ref(KeyButton)]
  // Blocks are stacked by fixed offsets: the banner ends at 28 + 258 = 286, the pitch runs from
  // 302 to 382 and the inset from 410 to 610, before the buy button at 640. The ribbon's top of
  // -20 lifts it above the inset's edge, to 390.
  return (
    <Box name="firstChargeBenefitPanel" {...FILL}>
      <FirstChargeBenefitPanel
        bgSp={banner}
        pitchLabel={pitch}
        rewardContent={rewards}
        chargeBtn={charge}
        getBtn={get}
      />
      <Picture ref={banner} name="banner" width={516} height={258} top={28} />
      <Picture of="offers/window" top={22} />
      <Body ref={pitch} color="name" size={29} width={500} height={80} top={302} />
      <Inset width={524} height={200} top={410}>
        <Ribbon text="first_pack_once" color="violet" width={280} top={-20} />
        <Line name="rewards" ref={rewards} gap={16} scale={1.1} y={-8} />
      </Inset>
      <BuyButton name="charge" ref={charge} text="first_purchase_009" width={340} top={640} />
      <Row picture="chest" width={524} bottom={24}>
        <Body
          text="first_bonus"
          size={20}
          smallest={16}
          width={270}
          height={60}
          left={94}
          y={3}
          align="left"
        />
        <ClaimButton
          name="get"
          ref={get}
          text="first_purchase_010"
          size="s"
          right={16}
          y={3}
          onClick={on(FirstChargeBenefitPanel, 'getClick')}
        />
      </Row>
    </Box>
  )
})
