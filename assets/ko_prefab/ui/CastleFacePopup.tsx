/*
 * Builds the popup for choosing a castle's look: a strip of tiles on top, a description, a stage
 * with the chosen castle, and rows of offers below. `CastleFacePopup` holds refs to the strip, the
 * stage and the list. `SkinStrip` gets the node for the tiles and their measures, and
 * `SkinItemRow` handles the buttons of one offer. The notice for a permanent look shares the lower
 * area with the offers.
 */
import { Body, Box, Dialog, FILL, Line, LongList, Picture, PriceButton, Row, TextButton } from '#/assets/kit'
import { Castle, DETAIL_HEIGHT, LookStage, LookTile } from '#/assets/kit/looks/detail'
import { Thing } from '#/assets/kit/things'
import { Label, Mask, Node, on, prefab, ref } from '@/engine'
import { LookDetail } from '@/features/looks/page/LookDetail'
import { CastleFacePopup } from '@/features/looks/popup/CastleFacePopup'
import { SkinItemRow } from '@/features/looks/popup/SkinItemRow'
import { SkinStrip } from '@/features/looks/popup/SkinStrip'
import { PropItem } from '@/ui/items'
import { EntryList } from '@/ui/lists'

/**
 * The strip adds 12 to this height and starts at 16, so it ends at 16 + 132 = 148, just above the
 * description at 152. That one is 40 high and ends at 192, before the stage at 196. A taller cell
 * means moving everything below it.
 */
const CELL = { width: 130, height: 120 }
/** From the paper's upper edge. */
const [STAGE_TOP, OFFERS_TOP] = [196, 200 + DETAIL_HEIGHT]

function ItemRow(): Node {
  // The keys are the prop names of `SkinItemRow`, because the whole object is spread into it. A
  // key renamed here without the component leaves that prop unset.
  const parts = {
    propItem: ref(PropItem),
    nameLabel: ref(Label),
    dayLabel: ref(Label),
    useBtn: ref(Node),
    buyBtn: ref(Node),
    gold: ref(Label),
    wayBtn: ref(Node),
    wayLabel: ref(Label),
  }
  // The three buttons share one place at the right of the row, so a row is meant to show one of
  // them. The row's `room` of 180 covers the button's 160 and its margin of 12.
  const button = { size: 'm', width: 160, right: 12, y: 2 } as const
  return (
    <Row titleRef={parts.nameLabel} textRef={parts.dayLabel} indent={98} room={180} width={540}>
      <SkinItemRow {...parts} />
      <Thing ref={parts.propItem} width={72} left={14} y={3} />
      <TextButton
        name="useBtn"
        ref={parts.useBtn}
        text="102156"
        {...button}
        onClick={on(SkinItemRow, 'onUseItemBtnClick')}
      />
      <TextButton
        name="wayBtn"
        ref={parts.wayBtn}
        textRef={parts.wayLabel}
        color="blue"
        {...button}
        onClick={on(SkinItemRow, 'onWayClick')}
      />
      <PriceButton
        name="buyBtn"
        ref={parts.buyBtn}
        text="skin_007"
        icon="gold"
        priceRef={parts.gold}
        {...button}
        onClick={on(SkinItemRow, 'onBuyItemBtnClick')}
      />
    </Row>
  )
}

export default prefab(() => {
  // Spread into `CastleFacePopup` in the same way, so the keys must match its props. `strip` and
  // `detail` are typed as components although they are set on the kit nodes that contain them.
  const parts = {
    strip: ref(SkinStrip),
    castleItem: ref(Node),
    detail: ref(LookDetail),
    curDesc: ref(Label),
    permanentNode: ref(Node),
    goMonthCardNode: ref(Node),
    buyContent: ref(EntryList),
  }
  // Kept out of `parts` because it belongs to `SkinStrip` and not to the popup. It lies under a
  // mask, so tiles that move past the strip's edges are cut off there.
  const cells = ref(Node)
  // The tile comes last, outside the strip, and reaches the component as a node of its own. The
  // step of 130 + 8 = 138 leaves a gap of 8 between neighbouring tiles in the strip.
  return (
    <Dialog name="CastleFacePopup" title="skin_001" width={610} height={824}>
      <CastleFacePopup {...parts} />
      <Box name="strip" ref={parts.strip} width={556} height={CELL.height + 12} top={16}>
        <SkinStrip castleContent={cells} cellWidth={CELL.width} step={CELL.width + 8} />
        <Box name="view" {...FILL}>
          <Mask />
          <Box name="cells" ref={cells} />
        </Box>
      </Box>
      <Body name="desc" ref={parts.curDesc} width={530} height={40} top={152} />
      <LookStage
        ref={parts.detail}
        top={STAGE_TOP}
        picture={<Castle offset="ui_main_offset" scale={0.72} />}
        keepsHeadings={true}
        onUse={on(CastleFacePopup, 'onUseBtnClick')}
      >
        <TextButton
          name="monthCard"
          ref={parts.goMonthCardNode}
          text="107428"
          color="blue"
          width={250}
          onClick={on(CastleFacePopup, 'onGotoMonthCardClick')}
        />
      </LookStage>
      <LongList
        ref={parts.buyContent}
        width={548}
        top={OFFERS_TOP}
        bottom={8}
        gap={6}
        empty="skin_from_card"
        emptyIcon="calendar"
        emptyIconSize={84}
      >
        <ItemRow />
      </LongList>
      <Line name="permanent" ref={parts.permanentNode} bottom={70} height={80} gap={14}>
        <Picture of="medal" size={72} />
        <Body text="skin_010" size={24} width={340} height={80} />
      </Line>
      <LookTile ref={parts.castleItem} {...CELL} picture={<Castle offset="ui_cell_offset" scale={0.36} />} />
    </Dialog>
  )
})
