/*
 * Builds the recall exchange page, a banner above a list of goods. ActivityRecallExchange gets the
 * banner and the list, while the buttons of a row call that row's ActivityRecallExchangeItem. A
 * row can offer a purchase, a claim or a mark that it was claimed.
 */
import { Body, ClaimButton, Line, LongList, Name, Picture, PriceButton, Value } from '#/assets/kit'
import { Banner, BELOW, Page, WIDTH } from '#/assets/kit/activities'
import { Button, Label, Node, on, prefab, ref, Sprite } from '@/engine'
import { ActivityBanner } from '@/features/activities'
import { ActivityRecallExchange } from '@/features/activities/recall/ActivityRecallExchange'
import { ActivityRecallExchangeItem } from '@/features/activities/recall/ActivityRecallExchangeItem'
import { EntryList } from '@/ui/lists'

export default prefab(() => {
  const [banner, list] = [ref(ActivityBanner), ref(EntryList)]
  return (
    <Page name="ActivityRecallExchange">
      <ActivityRecallExchange banner={banner} list={list} />
      <Banner ref={banner} />
      <LongList ref={list} width={WIDTH} top={BELOW.banner} bottom={10} gap={8}>
        <Goods />
      </LongList>
    </Page>
  )
})

function Goods(): Node {
  // The keys are the item's property names. The reward line has no children here, so its contents
  // have to come through rewardNode.
  const parts = {
    nameLabel: ref(Label),
    descLabel: ref(Label),
    picture: ref(Sprite),
    rewardNode: ref(Node),
    buyButton: ref(Button),
    costIcon: ref(Sprite),
    priceLabel: ref(Label),
    claimButton: ref(Node),
    claimedMark: ref(Node),
  }
  // The picture ends at 14 + 100 = 114, which leaves 10 before the texts.
  const words = { left: 124, width: 400, align: 'left' } as const
  // Price button, claim button and claimed mark share this place and none starts inactive, so the
  // item has to leave just one visible.
  const side = { width: 160, right: 16, y: -30 }
  return (
    <Picture name="goods" of="kit/row" width={WIDTH - 8} height={164}>
      <ActivityRecallExchangeItem {...parts} />
      <Picture ref={parts.picture} width={100} height={100} left={14} y={3} />
      <Name ref={parts.nameLabel} {...words} top={8} />
      <Body ref={parts.descLabel} {...words} size={20} smallest={16} height={28} top={40} />
      <Line ref={parts.rewardNode} anchorX={0} x={-149} y={-30} scale={0.72} />
      <PriceButton
        name="buy"
        ref={parts.buyButton}
        size="m"
        {...side}
        iconRef={parts.costIcon}
        priceRef={parts.priceLabel}
        onClick={on(ActivityRecallExchangeItem, 'OnExchangeClick')}
      />
      <ClaimButton
        name="claim"
        ref={parts.claimButton}
        text="102044"
        {...side}
        onClick={on(ActivityRecallExchangeItem, 'OnReceiveClick')}
      />
      <Value ref={parts.claimedMark} text="102316" color="quiet" {...side} />
    </Picture>
  )
}
