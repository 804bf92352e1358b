/*
 * Lays out a dialog with the coin total and income on top and five rows below, one for each way to
 * get coins. The default export makes the refs, gives them to GetCoinPanel as properties and sets
 * the same refs on the nodes that show the values, so the numbers come from that component and not
 * from here. WayRow draws a row, Fact a value with words around it, and ItemOf an item cell.
 * Clicks go back to GetCoinPanel by method name.
 */
import {
  Box,
  Column,
  Dialog,
  type Handler,
  type Holding,
  IconButton,
  Inset,
  Line,
  Name,
  Picture,
  PriceButton,
  Row,
  Snug,
  TextButton,
} from '#/assets/kit'
import type { AnyRef } from '#/assets/kit/Box'
import Cell from '#/assets/ko_prefab/item/PropItem'
import { instantiate, Label, Node, on, prefab, ref } from '@/engine'
import { GetCoinPanel } from '@/features/coins/overview/MyCoinPanel'
import { PropItem } from '@/ui/items'

/**
 * Shared by the top inset and the rows. In a row the words span 112 to 344 and the button 520 - 12
 * - 156 = 352 to 508, which leaves 8 between them; change these widths together.
 */
const WIDTH = 520
const BUTTON = { width: 156, right: 12, y: 3 }
/** Between a row's picture and its button. */
const WORDS = { left: 112, width: 232 }

/**
 * The ref, scale and position belong to the outer Box, and the cell prefab is instantiated inside
 * it. With x counted from the row's centre, -202 puts the cell's middle 58 from the left edge of a
 * 520 wide row.
 */
const ItemOf = ({ cell }: { cell: AnyRef }): Node => (
  <Box ref={cell} scale={0.84} x={-202} y={3}>
    {instantiate(Cell)}
  </Box>
)

/**
 * The inherited placing properties are spread last onto the Line in Fact, so they beat its
 * defaults: left={98} in the inset replaces left 0. A ref passed this way lands on the whole line,
 * words included, while value lands on the number alone.
 */
interface Told extends Holding {
  /** The widest that the value may be. */
  room?: number
  before?: string
  value: AnyRef
  after?: string
}

/** A number among its words. */
const Fact = ({ before, value, after, room = 130, ...place }: Told): Node => (
  <Line gap={5} height={26} left={0} {...place}>
    {before && <Snug text={before} size={20} color="quiet" width={150} />}
    <Snug ref={value} size={21} color="plain" width={room} />
    {after && <Snug text={after} size={20} color="quiet" width={110} />}
  </Line>
)

interface Way extends Holding {
  title: string
  picture: Node
  /**
   * Used only when button is a text id. A row that brings its own button node must put the handler
   * on that node, as the pack row does.
   */
  onClick?: Handler
  /** A text id, or a button of the row's own. */
  button?: string | Node
}

/**
 * Here the placing properties are spread before width and height, so a caller can't change the
 * row's size. With no button given, as in the share row, the last branch yields undefined and the
 * row has no button.
 */
const WayRow = ({ title, picture, button, onClick, children, ...place }: Way): Node => (
  <Row {...place} width={WIDTH} height={112}>
    {picture}
    <Column {...WORDS} y={3} gap={1}>
      <Name text={title} left={0} width={WORDS.width} align="left" size={24} />
      {children}
    </Column>
    {typeof button === 'string' ? (
      <TextButton {...BUTTON} text={button} color="blue" onClick={onClick} />
    ) : (
      button
    )}
  </Row>
)

export default prefab(() => {
  const [tree, pack, coin] = [ref(PropItem), ref(PropItem), ref(PropItem)]
  // Array.from gives a plain array, so the type checker can't tell that each name has a ref; hence
  // the `!` further down. The length must equal the count of names, or the `!` would hide an
  // undefined ref.
  const [total, income, shake, shakes, left, price] = Array.from({ length: 6 }, () => ref(Label))
  const [gathered, shares, each, owned] = Array.from({ length: 4 }, () => ref(Label))
  // The first two stand for whole rows, the last two for single Fact lines within the tree and
  // luckyCoin rows.
  const [packRow, shareRow, treeYields, itemYields] = Array.from({ length: 4 }, () => ref(Node))
  return (
    <Dialog name="MyCoinPanel" title="107427" icon="coins" fit={true} gap={10}>
      <GetCoinPanel
        coinLabel={total!}
        coinSpeedLabel={income!}
        shuiShouProbItem={tree}
        shuiShouNumLabel={shake!}
        shuiShouCountNumLabel={shakes!}
        goldRow={packRow!}
        goldCoinNumLabel={pack}
        goldCoinProcessNumLabel={left!}
        goldNumLabel={price!}
        gatherNumLabel={gathered!}
        shareRow={shareRow!}
        videoCoinProcessNumLabel={shares!}
        useProbProbItem={coin}
        useProbProbNumLabel={each!}
        useProbCountNumLabel={owned!}
        treeYields={treeYields!}
        itemYields={itemYields!}
      />
      <Inset width={WIDTH} height={92}>
        <Picture of="coin" size={66} left={16} />
        <Fact before="107429" value={total!} room={240} left={98} y={18} />
        <Fact before="107430" value={income!} after="107431" left={98} y={-16} />
        <IconButton icon="help" right={14} onClick={on(GetCoinPanel, 'onDetailClick')} />
      </Inset>
      <WayRow
        name="tree"
        title="coin_tree_002"
        picture={<ItemOf cell={tree} />}
        button="102362"
        onClick={on(GetCoinPanel, 'onShuiShouClick')}
      >
        <Fact before="coins_shakes" value={shakes!} />
        <Fact ref={treeYields} before="coins_each_shake" value={shake!} />
      </WayRow>
      <WayRow
        ref={packRow}
        name="pack"
        title="coins_for_gold"
        picture={<ItemOf cell={pack} />}
        button={
          <PriceButton
            {...BUTTON}
            size="m"
            text="102075"
            icon="gold"
            priceRef={price}
            onClick={on(GetCoinPanel, 'onShopClick')}
          />
        }
      >
        <Fact before="coins_left" value={left!} />
      </WayRow>
      <WayRow
        name="mine"
        title="coins_mine"
        picture={<Picture of="image/world_unit/resource_coin_3" size={84} left={16} y={3} />}
        button="102362"
        onClick={on(GetCoinPanel, 'onGatherBtnClick')}
      >
        <Fact before="coins_an_hour" value={gathered!} />
      </WayRow>
      <WayRow ref={shareRow} title="102325" picture={<Picture of="friends" size={76} left={20} y={3} />}>
        <Fact before="coins_left" value={shares!} />
      </WayRow>
      <WayRow
        name="luckyCoin"
        title="item_name3300001"
        picture={<ItemOf cell={coin} />}
        button="102151"
        onClick={on(GetCoinPanel, 'onUseProbClick')}
      >
        <Fact before="coins_owned" value={owned!} />
        <Fact ref={itemYields} before="coins_each" value={each!} />
      </WayRow>
    </Dialog>
  )
})
