/*
 * Lays out the weekly card page: a poster with prices, a name and a text, three cards with amounts
 * of gold, the days left, and a key to buy or claim. WeeklyCardComponent gets every changing label
 * and both buttons, and each button calls its own method on it.
 */
import { Body, Box, FILL, Line, Name, Picture, Snug, TextButton, Value } from '#/assets/kit'
import { PosterPrices } from '#/assets/kit/cards'
import { OfferCard } from '#/assets/kit/offers'
import { Button, Label, Node, on, prefab, ref } from '@/engine'
import { WeeklyCardComponent } from '@/features/timeCards/WeeklyCardComponent'

export default prefab(() => {
  // The buy button is handed over as a Node but the claim button as a Button, so the component can
  // reach the latter's button settings directly.
  const [buy, buyLabel, claim, claimLabel] = [ref(Node), ref(Label), ref(Button), ref(Label)]
  const [days, price, oldPrice] = [ref(Label), ref(Label), ref(Label)]
  const [first, daily, total] = [ref(Label), ref(Label), ref(Label)]
  // The order here is the order on the page: x = 186 * (i - 1) puts the three cards at -186, 0 and
  // 186, and a fourth would no longer be centred. The label is taken out of each entry before the
  // rest is spread into OfferCard, as it belongs to the text inside the card.
  const amounts = [
    { title: '112062', label: first, quality: 3, picture: 'UI/ko_common/gold_pack_2' },
    { title: '112063', label: daily, quality: 2, picture: 'calendar' },
    { title: '112061', label: total, quality: 5, picture: 'UI/ko_common/gold_pack_4' },
  ] as const
  // Both buttons take this size and place, so they cover each other exactly and one of them has to
  // be hidden.
  const key = { size: 'l', width: 380, top: 684 } as const
  return (
    <Box name="WeeklyCard" {...FILL}>
      <WeeklyCardComponent
        weeklyCardBuyBtn={buy}
        buyLabel={buyLabel}
        weeklyCardGetRewardBtn={claim}
        getRewardBtnLabel={claimLabel}
        weeklyCardLeftDayLabel={days}
        oldPriceLabel={oldPrice}
        priceLabel={price}
        firstGetLabel={first}
        everyDayGetLabel={daily}
        allGoldNumLabel={total}
      />
      <Picture name="poster" of="UI/ko_texture/6yuan" top={18}>
        <PosterPrices price={price} oldPrice={oldPrice} />
      </Picture>
      <Name text="112058" size={32} width={520} top={290} />
      <Body text="112060" size={22} smallest={16} width={520} height={54} top={332} />
      {amounts.map(({ label, ...card }, i) => (
        <OfferCard {...card} x={186 * (i - 1)} top={394}>
          <Line bottom={22} height={44} gap={4}>
            <Picture of="gold" size={42} />
            <Snug ref={label} size={34} width={100} />
          </Line>
        </OfferCard>
      ))}
      <Value name="daysLeft" ref={days} width={400} top={640} />
      <TextButton
        name="buyBtn"
        ref={buy}
        textRef={buyLabel}
        {...key}
        onClick={on(WeeklyCardComponent, 'weeklyCardBuyBtnClick')}
      />
      <TextButton
        name="getRewardBtn"
        ref={claim}
        textRef={claimLabel}
        {...key}
        onClick={on(WeeklyCardComponent, 'weeklyCardGetRewardBtnClick')}
      />
    </Box>
  )
})
