/*
 * Builds the growth fund's panel: a poster with the total and the buy button, above a scrolling
 * list of levels. The references are made first and given both to the feature component and to the
 * elements that fill them, so the component can reach what it must change. Taps go the other way,
 * through `on`, to a method of the component named by a string.
 */
import { Label, Node, on, type Ref, ref } from '@/engine'
import { GrowthFundListCellComponent } from '@/features/growthFund/GrowthFundListCellComponent'
import { GrowthFundListComponent } from '@/features/growthFund/GrowthFundListComponent'
import { KeyButton } from '@/ui/controls'
import { EntryList } from '@/ui/lists'
import {
  Box,
  ClaimButton,
  FILL,
  type Holding,
  Line,
  LongList,
  Name,
  Picture,
  Snug,
  TextButton,
  Title,
  Value,
} from '.'

/** The fund's picture, 544 × 260, with all the gold that it pays on its dark foot, where a button has room beside it. */
export const FundPoster = ({ total, children, ...place }: Holding & { total: Ref<Label> }): Node => (
  <Picture name="fund" of="UI/ko_texture/FinancialCenter_4" {...place}>
    <Title text="107203" size={32} width={300} right={20} top={8} align="right" />
    <Line anchorX={0} x={-254} bottom={14} height={40} gap={6}>
      <Snug text="102131" size={22} width={104} />
      <Snug name="total" ref={total} color="news" size={32} width={90} />
      <Snug text="102132" size={22} width={88} />
    </Line>
    {children}
  </Picture>
)

/** The fund's head and its levels. It fills what holds it. */
export function FundList(): Node {
  // `price` is the text reference of the same button that `buy` refers to, so the price is written
  // on the button itself. The poster is 260 high and starts at 18, so it ends at 278, and the list
  // begins at 288.
  const [buy, price, total, list] = [ref(Node), ref(Label), ref(Label), ref(EntryList)]
  return (
    <Box name="GrowthFundList" {...FILL}>
      <GrowthFundListComponent buyBtn={buy} priceLabel={price} allGoldNumLabel={total} list={list} />
      <FundPoster total={total} top={18}>
        <TextButton
          name="buyBtn"
          ref={buy}
          textRef={price}
          width={226}
          right={10}
          bottom={6}
          onClick={on(GrowthFundListComponent, 'buyBtnClick')}
        />
      </FundPoster>
      <LongList ref={list} width={552} top={288} bottom={8} gap={8} empty="shop_empty" emptyIcon="gold">
        <FundLevel />
      </LongList>
    </Box>
  )
}

function FundLevel(): Node {
  // The claim button, the lock and the claimed text share one centre, 98 from the right edge: 16 +
  // 164 / 2 and 70 + 56 / 2. They overlap if more than one shows, so move them together.
  const [level, gold, claim, ahead, claimed] = [ref(Label), ref(Label), ref(KeyButton), ref(Node), ref(Node)]
  return (
    <Picture name="level" of="kit/row" width={538} height={112}>
      <GrowthFundListCellComponent
        levelLabel={level}
        goldLabel={gold}
        getButton={claim}
        unfinishedSpriteNode={ahead}
        getedNode={claimed}
      />
      <Picture of="gold" size={78} left={16} y={3} />
      <Name ref={level} size={27} left={108} width={250} y={22} align="left" />
      <Line anchorX={0} x={-164} y={-17}>
        <Snug ref={gold} color="plain" size={30} width={110} />
        <Snug text="102134" color="plain" size={22} width={130} />
      </Line>
      <ClaimButton
        name="getButton"
        ref={claim}
        width={164}
        right={16}
        y={3}
        onClick={on(GrowthFundListCellComponent, 'getBtnClick')}
      />
      <Picture ref={ahead} of="lock" size={56} right={70} y={3} />
      <Value ref={claimed} text="102316" color="good" width={164} right={16} y={3} />
    </Picture>
  )
}
