/*
 * Builds a dialog with two monthly cards, one above the other, and a large button for the advanced
 * one. PrefabMonthlyAdvanceCard gets both cards along with the button, its caption and the price,
 * so it can change them together.
 */
import { Dialog, Line, Snug, TextButton } from '#/assets/kit'
import { MonthlyCardStage } from '#/assets/kit/cards'
import { Button, Label, Node, on, prefab, ref } from '@/engine'
import { MonthlyCard } from '@/features/timeCards/MonthlyCard'
import { PrefabMonthlyAdvanceCard } from '@/features/timeCards/PrefabMonthlyAdvanceCard'

export default prefab(() => {
  // Both refs have the same type, so their order here decides which card is which.
  const [card, advanced] = [ref(MonthlyCard), ref(MonthlyCard)]
  // The button is given no text, so its caption comes through the ref. The price group is a
  // separate node, which lets the price and its label be hidden as one.
  const [buy, caption, priceGroup, price] = [ref(Button), ref(Label), ref(Node), ref(Label)]
  return (
    <Dialog name="monthlyAdvanceCardPanel" title="monthCard_012" icon="calendar" width={604} height={816}>
      <PrefabMonthlyAdvanceCard
        card={card}
        advancedCard={advanced}
        advanceBuyBtn={buy}
        btnLabel2={caption}
        Text1={priceGroup}
        advancePriceLabel={price}
      />
      <MonthlyCardStage name="monthly" ref={card} title="112181" quality={3} top={20} />
      <MonthlyCardStage
        name="advanced"
        ref={advanced}
        title="monthCard_013"
        quality={4}
        buyLabel={false}
        top={332}
      />
      {/* On the card itself: the button tells the price too. */}
      <Line ref={priceGroup} x={150} bottom={140} height={40}>
        <Snug text="112059" size={24} width={110} />
        <Snug ref={price} color="news" size={32} width={130} />
      </Line>
      <TextButton
        name="advanceBuyBtn"
        ref={buy}
        textRef={caption}
        size="l"
        width={380}
        bottom={16}
        onClick={on(PrefabMonthlyAdvanceCard, 'advanceMonthlyCardBuyBtnClick')}
      />
    </Dialog>
  )
})
