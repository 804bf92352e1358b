// The parts that the views of time cards share.
import { Button, Label, Node, on, type Ref, ref } from '@/engine'
import { CardDescription } from '@/features/timeCards/CardDescription'
import { MonthlyCard } from '@/features/timeCards/MonthlyCard'
import { PropItem } from '@/ui/items'
import {
  Box,
  Chip,
  ClaimButton,
  Column,
  type Holding,
  Line,
  Picture,
  type Quality,
  Snug,
  Text,
  TextButton,
  Title,
} from '.'
import { Thing } from './things'

/**
 * Every field but `ref` and the placement is picked out by name in `MonthlyCardStage`; those
 * travel on in `place` to the outer picture, which holds the `MonthlyCard`.
 */
interface Stage extends Holding {
  ref: Ref<MonthlyCard>
  /** Text ids. */
  title: string
  /**
   * Left out, it becomes an empty string, so `MonthlyCard` gets a string either way.
   */
  countdownCaption?: string
  /**
   * Picks the background by number: 3 gives `offers/stage_3`.
   */
  quality: Quality
  /** The caption of the buy button; `false` for a card that is sold elsewhere. */
  buyLabel?: Ref<Label> | false
}

/** A monthly card, 544 × 300: what it brings on the left, its daily box on the right, its button on the dark foot. */
export function MonthlyCardStage({ title, countdownCaption = '', quality, buyLabel, ...place }: Stage): Node {
  // Each reference is used twice, as a property of `MonthlyCard` and as the `ref` of an element
  // below. Both uses must stay paired, or the component has nothing to fill.
  const [description, days, term, time] = [ref(CardDescription), ref(Label), ref(Node), ref(Label)]
  const [buy, claim, claimed] = [ref(Node), ref(Node), ref(Node)]
  // The days left and the term share this spot, so they would cover each other if both were shown.
  // `as const` keeps `align` the literal 'left' instead of any string.
  const note = { left: 26, bottom: 36, width: 230, size: 25, align: 'left' } as const
  // The buy button, the claim button and the grey plate all take this place on the foot.
  const key = { right: 22, bottom: 24, width: 250 }
  // `buyLabel` has three cases. A reference gives a buy button with that label and a grey plate
  // that takes no taps. Left out, the buy button stays and the grey plate also gets a button for
  // `finishBtnClick`. With `false` there is no buy button, `buyBtn` is null, and the grey plate
  // can be tapped.
  return (
    <Picture name="card" {...place} of={`offers/stage_${quality}`}>
      <MonthlyCard
        description={description}
        monthlyCardLeftDayLabel={days}
        termNode={term}
        timeLabel={time}
        buyBtn={buyLabel === false ? null : buy}
        getRewardBtn={claim}
        getRewardFinishedBtn={claimed}
        countdownCaption={countdownCaption}
      />
      <Title text={title} size={34} left={26} top={16} width={340} align="left" />
      <Description ref={description} />
      <Title name="daysLeft" ref={days} {...note} />
      <Title ref={term} text="card_term" {...note} />
      {buyLabel !== false && (
        <TextButton
          name="buyBtn"
          ref={buy}
          text="100194"
          textRef={buyLabel}
          {...key}
          onClick={on(MonthlyCard, 'monthlyCardBuyBtnClick')}
        />
      )}
      <ClaimButton
        name="getRewardBtn"
        ref={claim}
        {...key}
        onClick={on(MonthlyCard, 'monthlyCardGetRewardBtnClick')}
      />
      <Picture name="claimed" ref={claimed} of="kit/button_grey_m" {...key}>
        {buyLabel === undefined || buyLabel === false ? (
          <Button clickEvents={[on(MonthlyCard, 'finishBtnClick')]} />
        ) : null}
        <Title text="102316" size={21} width={226} y={14} />
        <Title name="countdown" ref={time} size={18} width={226} y={-8} />
      </Picture>
    </Picture>
  )
}

/**
 * The property is renamed on its way in because the body calls the imported `ref` function, which
 * a parameter of the same name would hide.
 */
function Description({ ref: description }: { ref: Ref<CardDescription> }): Node {
  const [special, box, cell, name] = [ref(Label), ref(Node), ref(PropItem), ref(Label)]
  // The column has no children here and the row starts inactive beside it. The row's label has no
  // reference of its own, so code can reach it only through the row.
  const [lines, line] = [ref(Node), ref(Node)]
  // With `anchorY` 1 the column hangs from its upper edge at y 54, so it grows downwards as rows
  // are added and keeps clear of the special line above.
  return (
    <Box name="description" ref={description}>
      <CardDescription
        monthlyCard2Desc={special}
        everyDayBoxNode={box}
        boxCell={cell}
        boxNameLabel={name}
        layoutNode={lines}
        descNode={line}
      />
      <Title name="special" ref={special} color="news" size={22} width={340} x={-246} y={74} align="left" />
      <Column name="lines" ref={lines} gap={2} anchorY={1} x={-76} y={54} />
      <Box name="line" ref={line} width={340} height={34} active={false}>
        <Picture of="medal" size={30} left={0} />
        <Title size={22} left={36} width={304} align="left" />
      </Box>
      <Box name="dailyBox" ref={box} x={176} y={38} width={110} height={110} active={false}>
        <Thing ref={cell} width={104} />
        <Title text="card_daily_box" size={20} width={150} y={72} />
        <Text ref={name} size={19} smallest={14} width={150} height={44} y={-76} />
      </Box>
    </Box>
  )
}

/**
 * The placement is spread after the defaults, so a caller may replace the bottom, width or height.
 */
interface Prices extends Holding {
  price: Ref<Label>
  oldPrice: Ref<Label>
}

/** Stands on the dark foot of a poster: the struck-out price on the left, the selling price on the right. */
export const PosterPrices = ({ price, oldPrice, ...place }: Prices): Node => (
  <Box name="prices" bottom={14} width={496} height={40} {...place}>
    <Chip textRef={oldPrice} struck={true} x={-130} y={0} width={180} scale={1.35} />
    <Line x={124}>
      <Snug text="112059" size={22} width={110} />
      <Snug ref={price} color="news" size={32} width={130} />
    </Line>
  </Box>
)
