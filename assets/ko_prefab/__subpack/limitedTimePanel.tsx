/*
 * Builds the limited-time offer page: a picture with name, countdown and discount, the list of
 * contents and a buy button. The panel component holds refs to these pieces, while the list row
 * has a component of its own, PackEntry, with its own refs. The row is declared once, as the child
 * the list works from.
 */
import { Box, Discount, FILL, LongList, Picture, Row, Title, Value } from '#/assets/kit'
import { Countdown } from '#/assets/kit/gifts/parts'
import { BuyButton } from '#/assets/kit/offers'
import { Thing } from '#/assets/kit/things'
import { Label, prefab, ref } from '@/engine'
import { LimitedTimePanel } from '@/features/gifts/popups/LimitedTimePanel'
import { PackEntry } from '@/features/gifts/popups/PackEntry'
import { OfferCountdown } from '@/features/gifts/widgets/OfferCountdown'
import { OfferButton } from '@/features/offers/pay/OfferButton'
import { PropItem } from '@/ui/items'
import { EntryList } from '@/ui/lists'

export default prefab(() => {
  const [name, off, countdown] = [ref(Label), ref(Label), ref(OfferCountdown)]
  const [list, buy] = [ref(EntryList), ref(OfferButton)]
  // Used twice: spread into PackEntry as props and attached piece by piece in the row. The keys
  // must therefore match PackEntry's prop names. The name label is attached through the row's
  // titleRef.
  const entry = { cell: ref(PropItem), realnameLabel: ref(Label), countLabel: ref(Label) }
  // The picture ends at 18 + 289 = 307 and the list starts at 318. The list's bottom of 136 keeps
  // room for the buy button, so the list takes up changes in page height.
  return (
    <Box name="limitedTimePanel" {...FILL}>
      <LimitedTimePanel nameLabel={name} offLabel={off} countdown={countdown} list={list} buyButton={buy} />
      <Picture name="bg" of="image/limitGift/bg" width={524} height={289} top={18}>
        <Title ref={name} size={38} width={460} bottom={24} />
        <Countdown ref={countdown} showsDays={true} />
        <Discount textRef={off} top={-10} right={-10} />
      </Picture>
      <LongList ref={list} width={534} top={318} bottom={136} gap={6}>
        <Row width={524} indent={108} titleRef={entry.realnameLabel} room={130}>
          <PackEntry {...entry} />
          <Thing ref={entry.cell} width={74} left={16} y={3} />
          <Value ref={entry.countLabel} size={30} width={110} right={24} y={3} align="right" />
        </Row>
      </LongList>
      <BuyButton ref={buy} width={340} bottom={28} />
    </Box>
  )
})
