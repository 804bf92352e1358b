/*
 * Lays out a gift page with one offer: a stage on top, an inset with four item cells, and the buy
 * button. SecondGiftComponent gets the changing labels and takes the click in secondGiftBtnClick.
 */
import { Box, FILL, Inset, ItemCell, Line, Ribbon, TextButton } from '#/assets/kit'
import { OfferStage } from '#/assets/kit/offers'
import { Label, on, prefab, ref } from '@/engine'
import { SecondGiftComponent } from '@/features/gifts/packs/SecondGiftComponent'

export default prefab(() => {
  // The keys are property names of SecondGiftComponent, because the object is spread into it. The
  // cells' pictures and qualities are fixed below, and the component receives just their count
  // labels, so other contents in the gift also need other pictures here.
  const parts = {
    secgoldLabel: ref(Label),
    seccoinLabel: ref(Label),
    secitem1Label: ref(Label),
    secitem2Label: ref(Label),
    sectimeLabel: ref(Label),
    secbtnLabel: ref(Label),
  }
  return (
    <Box name="SecondGift" {...FILL}>
      <SecondGiftComponent {...parts} />
      <OfferStage
        top={18}
        title="second_gift_name"
        textRef={parts.sectimeLabel}
        picture="exchange/exchange_default"
      />
      <Inset width={536} height={160} top={352}>
        <Ribbon text="102202" color="violet" width={280} top={-20} />
        <Line gap={14} y={-14}>
          <ItemCell quality={5} of="gold" countRef={parts.secgoldLabel} />
          <ItemCell quality={2} of="coins" countRef={parts.seccoinLabel} />
          <ItemCell quality={4} of="ticketHero" countRef={parts.secitem1Label} />
          <ItemCell quality={4} of="image/item/chest_blue" countRef={parts.secitem2Label} />
        </Line>
      </Inset>
      <TextButton
        name="buy"
        ref={parts.secbtnLabel}
        size="l"
        width={380}
        top={544}
        onClick={on(SecondGiftComponent, 'secondGiftBtnClick')}
      />
    </Box>
  )
})
