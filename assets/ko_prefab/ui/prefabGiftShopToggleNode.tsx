/*
 * Builds one tab cell with two faces, resting and open, each with its own picture and label. The
 * cell component gets the toggle and both sets of refs. The red dot belongs to neither face and
 * starts hidden.
 */
import { Box, Picture, RedPoint, Title, Value } from '#/assets/kit'
import { Label, Mask, Node, prefab, ref, Sprite, Toggle } from '@/engine'
import { GiftShopToggleCellComponent } from '@/features/offers/shop/GiftShopToggleCellComponent'

/** `paper` leads from the cell's upper edge to the paper's. The open tab reaches below it, to share its outline. */
export const TAB = { width: 118, height: 112, paper: 98 }
/**
 * Space above both faces. The resting face would reach down to 110 (12 + 98), but its masked box
 * is 95 high and cuts it off there, 3 short of the paper's edge.
 */
const TOP = 12

export default prefab(() => {
  // The toggle ref is put on the box that carries the Toggle component.
  const [toggle, redDot] = [ref(Toggle), ref(Node)]
  // Spread into the component, so the keys have to match its property names.
  const open = { selNode: ref(Node), selSprite: ref(Sprite), selLabel: ref(Label) }
  // The uneven spelling of these keys is part of that match; keep it.
  const resting = { unsSelNode: ref(Node), unselSprite: ref(Sprite), unSelLabel: ref(Label) }
  // 112, which leaves 6 between the faces of neighbouring cells when the cells themselves touch.
  const width = TAB.width - 6
  return (
    <Box name="tab" ref={toggle} width={TAB.width} height={TAB.height}>
      <Toggle pressedScale={1} />
      <GiftShopToggleCellComponent toggle={toggle} redDot={redDot} {...open} {...resting} />
      <Box name="resting" ref={resting.unsSelNode} top={0} width={TAB.width} height={TAB.paper - 3}>
        <Mask />
        <Picture of="kit/tab" top={TOP} width={width} height={98}>
          <Picture ref={resting.unselSprite} top={12} width={47} height={47} />
          <Title ref={resting.unSelLabel} size={19} width={width - 8} top={55} height={28} />
        </Picture>
      </Box>
      <Picture name="open" ref={open.selNode} of="kit/tab_open" top={TOP} width={width}>
        <Picture ref={open.selSprite} top={5} width={56} height={56} />
        <Value ref={open.selLabel} size={20} width={width - 8} top={59} height={28} />
      </Picture>
      <RedPoint name="redDot" ref={redDot} top={6} right={2} active={false} />
    </Box>
  )
})
