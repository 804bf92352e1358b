/*
 * Builds a hero offer dialog: a stage with the hero, two texts and a countdown, then the rewards
 * and a buy button. HeroGiftSSRPanel gets refs to the four parts that change, and the texts on the
 * stage are fixed.
 */
import { Dialog, Text } from '#/assets/kit'
import { HeroOnStage } from '#/assets/kit/gifts/heroShow'
import { Countdown, RewardField } from '#/assets/kit/gifts/parts'
import { BuyButton, OfferStage } from '#/assets/kit/offers'
import { Node, Overflow, prefab, ref } from '@/engine'
import { HeroGiftSSRPanel } from '@/features/gifts/hero/HeroGiftSSRPanel'
import { HeroShow } from '@/features/gifts/hero/HeroShow'
import { OfferCountdown } from '@/features/gifts/widgets/OfferCountdown'
import { OfferButton } from '@/features/offers/pay/OfferButton'

export default prefab(() => {
  const [show, countdown, rewards, buy] = [ref(HeroShow), ref(OfferCountdown), ref(Node), ref(OfferButton)]
  // Both texts share this column. The heading shrinks to fit and ends at 56 + 90 = 146, so it
  // can't run into the second text at 152, which ends at 212, above the countdown at 244.
  const words = { left: 28, width: 270, align: 'left' } as const
  return (
    <Dialog name="HeroGiftSSRPanel" title="exchange_name_10" width={608} height={730}>
      <HeroGiftSSRPanel heroShow={show} countdown={countdown} content={rewards} buyButton={buy} />
      <OfferStage top={18}>
        <HeroOnStage ref={show} />
        <Text
          text="hero_package_desc001"
          size={32}
          overflow={Overflow.Shrink}
          top={56}
          height={90}
          {...words}
        />
        <Text text="hero_package_desc002" size={22} top={152} height={60} {...words} />
        <Countdown ref={countdown} top={244} />
      </OfferStage>
      <RewardField cells={rewards} top={352} />
      <BuyButton ref={buy} width={340} bottom={28} />
    </Dialog>
  )
})
