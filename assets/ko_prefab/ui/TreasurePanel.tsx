/*
 * Builds the full-screen view for opening treasure boxes, in two stages. In the `opening` stage a
 * card with its name appears above the box, with a count badge and buttons for the next card or
 * for skipping. The `Result` stage shows the cards in pages, with buttons to open or buy more.
 * `TreasurePanel` holds refs to both stages, while `TreasureResult` looks after the paging;
 * opening again from the result goes back to `TreasurePanel`.
 */
import type { Holding } from '#/assets/kit'
import {
  Box,
  CellCount,
  CloseButton,
  CountBadge,
  FILL,
  Paper,
  Ribbon,
  SignButton,
  TextButton,
  Title,
  Veil,
} from '#/assets/kit'
import { OpenOrBuy, TreasureBox } from '#/assets/kit/bag/treasure'
import { Thing } from '#/assets/kit/things'
import { Label, Mask, Node, on, PageView, prefab, QuickTaps, type Ref, ref, Skeleton } from '@/engine'
import { BoxButtons } from '@/features/bag/treasure/BoxButtons'
import { TreasureItem } from '@/features/bag/treasure/TreasureItem'
import { TreasurePanel } from '@/features/bag/treasure/TreasurePanel'
import { PAGE_CELLS, TreasureResult } from '@/features/bag/treasure/TreasureResult'
import { PropItem } from '@/ui/items'

/**
 * Size of one result page. The page prefab, the paging area and its mask all use it, so that
 * exactly one page shows in the window and its neighbours are cut off.
 */
const PAGE = { width: 520, height: 320 }
/** Where the box stands until it rises over the result. */
const BOX_Y = -40

/**
 * Sibling order decides what covers what: the veils lie behind the box, the opening stage lies
 * over it, and the result over both. The card and the badge are placed relative to `BOX_Y`: the
 * card at -40 + 320 = 280, the badge at -40 + 70 = 30. Change the constant and they move along
 * with the box.
 */
export default prefab(() => {
  const [box, card, result] = [ref(Skeleton), ref(TreasureItem), ref(TreasureResult)]
  // `next`, `skip` and `leave` stand on the same spot at y = -320, so `TreasurePanel` has to show
  // only one of them at a time.
  const [opening, badge, next, skip, leave] = [ref(Node), ref(Node), ref(Node), ref(Node), ref(Node)]
  const [name, left] = [ref(Label), ref(Label)]
  return (
    <Box name="TreasurePanel" {...FILL}>
      <TreasurePanel
        box={box}
        openingView={opening}
        card={card}
        cardName={name}
        badge={badge}
        badgeLabel={left}
        nextBtn={next}
        skipBtn={skip}
        errorCloseBtn={leave}
        result={result}
      />
      <Veil />
      <Veil />
      <Box y={BOX_Y}>
        <TreasureBox ref={box} />
      </Box>
      <Box name="opening" ref={opening}>
        <QuickTaps />
        <Card name="card" ref={card} width={170} y={BOX_Y + 320}>
          <Title ref={name} size={34} width={520} y={-122} outline={0.2} />
        </Card>
        <CountBadge name="cardsLeft" ref={badge} textRef={left} x={130} y={BOX_Y + 70} scale={1.6} />
        <TextButton
          ref={next}
          text="treasure_next"
          size="l"
          width={300}
          y={-320}
          onClick={on(TreasurePanel, 'OnOpenTreasureClick')}
        />
        <TextButton
          ref={skip}
          text="treasure_skip"
          color="blue"
          y={-320}
          onClick={on(TreasurePanel, 'OnSkipAnimeClick')}
        />
        <CloseButton ref={leave} y={-320} />
      </Box>
      <Result ref={result} />
    </Box>
  )
})

/**
 * One won item with its count, used large (170) in the opening stage and at the default 124 on the
 * result pages. Position, name and ref pass through `place` to the outer box, where `TreasureItem`
 * sits. `children` are put beside `body`, not inside it, so the title added by the opening stage
 * is unaffected by what happens to `body`.
 */
function Card({ width = 124, children, ...place }: Holding): Node {
  const [body, widget, count] = [ref(Node), ref(PropItem), ref(Label)]
  return (
    <Box {...place}>
      <TreasureItem body={body} widget={widget} countLabel={count} />
      <Box name="body" ref={body}>
        <Thing ref={widget} width={width}>
          <CellCount ref={count} />
        </Thing>
      </Box>
      {children}
    </Box>
  )
}

/**
 * Prefab of one result page, with cells in three columns and two rows. Index 4 has 4 % 3 = 1, so x
 * = 0, and since it is not below 3 it goes to the lower row at y = -74. The places suffice for six
 * cells: index 6 would land on top of index 3.
 */
const page = prefab(() => (
  <Box name="page" {...PAGE}>
    {Array.from({ length: PAGE_CELLS }, (_, i) => (
      <Card x={((i % 3) - 1) * 156} y={i < 3 ? 74 : -74} />
    ))}
  </Box>
))

/**
 * The result stage. `ref` is renamed on the way in because `ref` is also the function that creates
 * refs, which the body needs. The scrolled `content` lies in a masked box next to the `PageView`,
 * not under it, and is handed over by ref. Page turns and both arrows are reported to
 * `TreasureResult`, but the open button calls `OpenTreasure` on `TreasurePanel`.
 */
function Result({ ref: result }: { ref: Ref<TreasureResult> }): Node {
  const [pages, buttons, number] = [ref(PageView), ref(BoxButtons), ref(Label)]
  // `group` wraps both arrows and the page number, so the whole pager can be hidden in one go.
  const [content, group, previous, next] = [ref(Node), ref(Node), ref(Node), ref(Node)]
  return (
    <Box name="result" ref={result}>
      <TreasureResult
        pageView={pages}
        pagePrefab={page}
        pageGroup={group}
        pageLabel={number}
        previousBtn={previous}
        nextBtn={next}
        buttons={buttons}
      />
      <Paper width={560} height={390} y={-70}>
        <Box {...PAGE} y={-14}>
          <PageView ref={pages} content={content} pageEvents={[on(TreasureResult, 'PageUpdate')]} />
          <Box {...PAGE}>
            <Mask />
            <Box ref={content} height={PAGE.height} />
          </Box>
        </Box>
        <Ribbon text="TreasurePanel_001" brass={true} width={340} y={195} />
        <CloseButton top={-24} right={-14} />
      </Paper>
      <Box ref={group} y={-314}>
        <SignButton sign="back" ref={previous} x={-110} onClick={on(TreasureResult, 'onPageSubClick')} />
        <Title ref={number} width={120} />
        <SignButton sign="next" ref={next} x={110} onClick={on(TreasureResult, 'onPageAddClick')} />
      </Box>
      <OpenOrBuy
        ref={buttons}
        y={-410}
        openText="100158"
        onOpen={on(TreasurePanel, 'OpenTreasure')}
        buy={[
          ['102113', 10],
          ['102114', 99],
        ]}
      />
    </Box>
  )
}
