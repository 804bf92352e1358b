/*
 * Builds a full-size page with a long list of gift packs. The page component gets the list, while
 * the pack, written once inside it, has its own cell component for its texts, countdown, rewards
 * and buttons.
 */
import { Box, Discount, FILL, IconButton, LongList, Title, Underneath } from '#/assets/kit'
import { Countdown, RewardStrip } from '#/assets/kit/gifts/parts'
import { BuyButton, OfferStage } from '#/assets/kit/offers'
import { Label, Node, on, prefab, ref, Sprite } from '@/engine'
import { PreferentialGiftCellComponent } from '@/features/gifts/packs/PreferentialGiftCellComponent'
import { PreferentialGiftComponent } from '@/features/gifts/packs/PreferentialGiftComponent'
import { OfferCountdown } from '@/features/gifts/widgets/OfferCountdown'
import { OfferButton } from '@/features/offers/pay/OfferButton'
import { EntryList } from '@/ui/lists'
import itemPrefab from '../item/PropItem'

/**
 * Makes its refs inside the function, so they belong to the pack it builds and not to the page.
 */
function Pack(): Node {
  // The keys are property names of the cell component, which gets them by spread. The field is the
  // sprite of the stage itself, the pack's root.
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
  // The cell component is a child of the stage, so it travels with the pack. It gets the alliance
  // button as a node and also handles its click; the item prefab is passed beside the content node
  // of the reward strip.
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
      <Discount textRef={parts.offLabel} top={0} right={-4} />
      <IconButton
        name="allianceGift"
        ref={parts.allianceGiftNode}
        icon="friends"
        color="cream"
        right={24}
        top={90}
        onClick={on(PreferentialGiftCellComponent, 'allianceGiftBtnClick')}
      >
        <Underneath width={92} height={24} y={-38}>
          <Title text="102668" size={17} width={92} />
        </Underneath>
      </IconButton>
      <RewardStrip cells={parts.content} />
      <BuyButton ref={parts.buyButton} width={190} right={20} bottom={22} />
    </OfferStage>
  )
}

export default prefab(() => {
  // The ref sits on the LongList and gives the page component its EntryList. The page holds no
  // refs to the inside of a pack.
  const list = ref(EntryList)
  return (
    <Box name="PreferentialGift" {...FILL}>
      <PreferentialGiftComponent list={list} />
      <LongList ref={list} width={560} top={12} bottom={8} gap={41}>
        <Pack />
      </LongList>
    </Box>
  )
})
