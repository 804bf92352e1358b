/*
 * Builds a dialog with a poster, which carries the current and the old price, above the stage of
 * the card. MonthlyCardComponent gets the card and the parts of the poster.
 */
import { Dialog, Picture } from '#/assets/kit'
import { MonthlyCardStage, PosterPrices } from '#/assets/kit/cards'
import { Label, prefab, ref, Sprite } from '@/engine'
import { MonthlyCard } from '@/features/timeCards/MonthlyCard'
import { MonthlyCardComponent } from '@/features/timeCards/MonthlyCardComponent'

export default prefab(() => {
  // The poster has a size but no image here; the component gets its sprite.
  const [card, picture] = [ref(MonthlyCard), ref(Sprite)]
  // The caption is the stage's buyLabel and reaches the component as btnLabel.
  const [price, oldPrice, caption] = [ref(Label), ref(Label), ref(Label)]
  return (
    <Dialog name="MonthlyCardPanel" title="107204" icon="calendar" width={604} height={686}>
      <MonthlyCardComponent
        card={card}
        monthlyCardBgSprite={picture}
        priceLabel={price}
        oldPriceLabel={oldPrice}
        btnLabel={caption}
      />
      <Picture name="poster" ref={picture} width={544} height={260} top={20}>
        <PosterPrices price={price} oldPrice={oldPrice} />
      </Picture>
      <MonthlyCardStage
        ref={card}
        title="112181"
        countdownCaption="101133"
        quality={3}
        buyLabel={caption}
        bottom={16}
      />
    </Dialog>
  )
})
