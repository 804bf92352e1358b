/*
 * Assembles one tab of looks: a stage with the chosen look, a row of sale controls and a grid of
 * cells. `LooksPage` ties them together, receiving the wardrobe, the grid's content node, the cell
 * pattern, the detail and the sale area. Taps on use, buy and get all come back to it.
 */
import { Label, Node, on, ref, Sprite } from '@/engine'
import type { Wardrobe } from '@/features/looks/model/Wardrobe'
import { LookDetail } from '@/features/looks/page/LookDetail'
import { LooksPage } from '@/features/looks/page/LooksPage'
import { SaleArea } from '@/features/looks/page/SaleArea'
import { KeyButton } from '@/ui/controls'
import { Box, FILL } from '../Box'
import { TextButton } from '../buttons'
import { Line } from '../lines'
import { List } from '../lists'
import { Picture } from '../pictures'
import { Snug } from '../texts'
import { DETAIL_HEIGHT, LookStage, LookTile } from './detail'

interface Page {
  name: string
  /**
   * Goes to `LooksPage` alone; the layout doesn't depend on which kind of look it holds.
   */
  wardrobe: Wardrobe<any>
  /** The large picture, and the one in a cell; each holds a `LookPicture`. */
  preview: Node
  /**
   * Ends up inside the cell pattern, not in the grid itself.
   */
  thumbnail: Node
  /** Whether the cells have names. */
  isNamed?: boolean
  /**
   * Passed on to `LookStage`; false suits looks without a time limit.
   */
  isTimed?: boolean
}

/** One tab of looks. It fills its parent. */
export function WardrobePage({
  name,
  wardrobe,
  preview,
  thumbnail,
  isNamed = true,
  isTimed = true,
}: Page): Node {
  const [content, item, detail, saleArea] = [ref(Node), ref(Node), ref(LookDetail), ref(SaleArea)]
  // The keys are the prop names of `SaleArea`, and each ref is filled by a node in the `sale`
  // line.
  const sale = {
    buyBtn: ref(KeyButton),
    getBtn: ref(KeyButton),
    lockNode: ref(Node),
    lockeddesc: ref(Label),
    synthesisNode: ref(Node),
    patchIcon: ref(Sprite),
    patchNum: ref(Label),
    patchNeedNum: ref(Label),
  }
  // Three cells of 174 with two gaps of 8 take 538 of the grid's 540, so a wider cell or gap would
  // drop it to two in a row. Its top is 334 + 4 = 338 and follows the height of the stage.
  return (
    <Box name={name} {...FILL}>
      <LooksPage wardrobe={wardrobe} content={content} item={item} detail={detail} saleArea={saleArea} />
      <LookStage
        ref={detail}
        top={8}
        picture={preview}
        isTimed={isTimed}
        onUse={on(LooksPage, 'onUseBtnClick')}
      >
        <Line name="sale" ref={saleArea} gap={20}>
          <SaleArea {...sale} />
          <Line name="patches" ref={sale.synthesisNode} gap={2}>
            <Picture ref={sale.patchIcon} width={56} height={56} />
            <Snug name="held" ref={sale.patchNum} size={27} width={80} />
            <Snug name="needed" ref={sale.patchNeedNum} size={27} width={80} />
          </Line>
          <Line name="lock" ref={sale.lockNode}>
            <Picture of="lock" size={40} />
            <Snug ref={sale.lockeddesc} color="plain" size={25} width={460} />
          </Line>
          <TextButton name="buy" ref={sale.buyBtn} width={250} onClick={on(LooksPage, 'onBuyClick')} />
          <TextButton name="get" ref={sale.getBtn} width={250} onClick={on(LooksPage, 'onGetClick')} />
        </Line>
      </LookStage>
      <List contentRef={content} grid={true} gap={8} width={540} top={DETAIL_HEIGHT + 4} bottom={6} />
      <LookTile ref={item} picture={thumbnail} isButton={true} isNamed={isNamed} />
    </Box>
  )
}
