/*
 * Builds an exchange page: a banner, a list of recipes and a foot with the button that makes the
 * swap. Each recipe row is a template whose ingredient and reward lines start empty and get their
 * cells from RecipeRow through itemPrefab. Pressing a row goes to RecipeRow, while pressing the
 * foot's button goes to the page component. The bundle from swapParts joins the foot and the page
 * component.
 */
import { FILL, Line, LongList, Picture } from '#/assets/kit'
import { Banner, BELOW, InfoButton, Page, WIDTH } from '#/assets/kit/activities'
import { SwapFoot, swapParts } from '#/assets/kit/eventGames/fragments'
import Cell from '#/assets/ko_prefab/item/PropItem'
import { Button, Node, on, prefab, ref } from '@/engine'
import { ActivityBanner } from '@/features/activities'
import {
  ActivitySummerExchangePrefab,
  RecipeRow,
} from '@/features/eventGames/fragments/ActivitySummerExchangePrefab'
import { EntryList } from '@/ui/lists'

function Recipe(): Node {
  // The chosen ref marks the gold layer with its check mark, which RecipeRow receives as bg; needs
  // and reward are the two lines it receives as source and target.
  const [chosen, needs, reward] = [ref(Node), ref(Node), ref(Node)]
  // The needs line is anchored at its left end, 18 in from the row's left edge, so more
  // ingredients make it grow to the right. The row is WIDTH - 8 wide, and the x formula repeats
  // that width, so change both together.
  return (
    <Picture name="recipe" of="kit/row" width={WIDTH - 8} height={112}>
      <RecipeRow bg={chosen} sourceNode={needs} targetNode={reward} itemPrefab={Cell} />
      <Button clickEvents={[on(RecipeRow, 'choiceBgClick')]} pressedScale={0.98} />
      <Picture name="bg" ref={chosen} of="kit/row_gold" {...FILL}>
        <Picture of="check" size={40} right={12} y={3} />
      </Picture>
      <Line ref={needs} name="sourceNode" anchorX={0} x={18 - (WIDTH - 8) / 2} y={3} />
      <Picture of="next" size={44} x={58} y={3} />
      <Line ref={reward} name="targetNode" x={152} y={3} scale={0.87} />
    </Picture>
  )
}

export default prefab(() => {
  // One swapParts() result is spread into the page component and also passed to SwapFoot. A second
  // call would give the two sides different refs.
  const [banner, list, swap] = [ref(ActivityBanner), ref(EntryList), swapParts()]
  return (
    <Page name="ActivitySummerExchangePrefab">
      <ActivitySummerExchangePrefab banner={banner} list={list} {...swap} />
      <Banner ref={banner}>
        <InfoButton onClick={on(ActivitySummerExchangePrefab, 'openDetail')} />
      </Banner>
      <LongList
        ref={list}
        width={WIDTH}
        top={BELOW.banner}
        bottom={108}
        gap={6}
        empty="activity_none_left"
        emptyIcon="lantern"
      >
        <Recipe />
      </LongList>
      <SwapFoot
        parts={swap}
        make="activity_65_button2"
        onMake={on(ActivitySummerExchangePrefab, 'systhenClick')}
        bottom={10}
      />
    </Page>
  )
})
