/*
 * Builds a skin offer dialog: a stage with name and description, the rewards, and a buy button
 * showing the price. SkinGiftPanel fills them through refs.
 */
import { Dialog, PriceButton } from '#/assets/kit'
import { RewardField } from '#/assets/kit/gifts/parts'
import { OfferStage } from '#/assets/kit/offers'
import { Label, Node, on, prefab, ref } from '@/engine'
import { SkinGiftPanel } from '@/features/gifts/popups/SkinGiftPanel'

export default prefab(() => {
  // The first three are labels of one type, so swapping them would go unnoticed by the compiler.
  const [name, desc, price, rewards] = [ref(Label), ref(Label), ref(Label), ref(Node)]
  return (
    <Dialog name="SkinGiftPanel" title="skin_gift_title" color="violet" width={608} height={730}>
      <SkinGiftPanel nameLabel={name} descLabel={desc} buyLabel={price} item={rewards} />
      <OfferStage top={18} quality={4} titleRef={name} textRef={desc} picture="exchange/patches" />
      <RewardField cells={rewards} top={352} />
      <PriceButton
        name="buy"
        priceRef={price}
        width={340}
        bottom={28}
        onClick={on(SkinGiftPanel, 'onBuyClick')}
      />
    </Dialog>
  )
})
