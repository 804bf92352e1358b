import { Box, Burst, FILL, LongList, Picture, Title } from '#/assets/kit'
import { Countdown, RewardStrip } from '#/assets/kit/gifts/parts'
import { BuyButton, OfferStage } from '#/assets/kit/offers'
import { Label, Node, on, prefab, ref, Sprite } from '@/engine'
import { PreferentialGiftCellComponent } from '@/features/gifts/packs/PreferentialGiftCellComponent'
import { PreferentialGiftComponent } from '@/features/gifts/packs/PreferentialGiftComponent'
import { OfferCountdown } from '@/features/gifts/widgets/OfferCountdown'
import { OfferButton } from '@/features/offers/pay/OfferButton'
import { KeyButton } from '@/ui/controls'
import { EntryList } from '@/ui/lists'
import itemPrefab from '../item/PropItem'

function Pack(): Node {
  const parts = {
    field: ref(Sprite),
    picture: ref(Sprite),
    nameLabel: ref(Label),
    descLabel: ref(Label),
    offLabel: ref(Label),
    countdown: ref(OfferCountdown),
    content: ref(Node),
    allianceGiftNode: ref(Node),
    buyButton: ref(OfferButton),
  }
  return (
    <OfferStage
      name="pack"
      ref={parts.field}
      quality={3}
      titleRef={parts.nameLabel}
      textRef={parts.descLabel}
      pictureRef={parts.picture}
    >
      <PreferentialGiftCellComponent {...parts} itemPrefab={itemPrefab} />
      <Countdown ref={parts.countdown} />
      <Burst textRef={parts.offLabel} top={0} right={-4} />
      <Box name="allianceGift" ref={parts.allianceGiftNode} width={84} height={84} right={14} top={104}>
        <KeyButton clickEvents={[on(PreferentialGiftCellComponent, 'allianceGiftBtnClick')]} />
        <Picture of="image/item/gift_alliance_1" size={62} y={10} />
        <Title text="102668" size={17} width={92} y={-30} />
      </Box>
      <RewardStrip cells={parts.content} />
      <BuyButton ref={parts.buyButton} width={190} right={20} bottom={22} />
    </OfferStage>
  )
}

export default prefab(() => {
  const list = ref(EntryList)
  return (
    <Box name="PreferentialGift" {...FILL}>
      <PreferentialGiftComponent list={list} />
      <LongList ref={list} width={560} top={12} bottom={8} gap={14} empty="gifts_waiting" emptyIcon="gift">
        <Pack />
      </LongList>
    </Box>
  )
})
