/*
 * Lays out the wheel event's page: a banner with two small buttons, the prize ring, a line of
 * three counters and the draw buttons. The default export makes a set of empty refs first, hands
 * them to ActivityCasinoComponent, and attaches the same refs to the nodes that follow. The
 * component stands ahead of those nodes in the tree, so it can use the refs only once the tree is
 * built. Clicks come back to it by method name.
 */
import { Box, IconButton, Line, PriceButton, Quiet, TextButton, Value } from '#/assets/kit'
import { Banner, InfoButton, Page } from '#/assets/kit/activities'
import { Below } from '#/assets/kit/eventGames/below'
import { Ring } from '#/assets/kit/eventGames/ring'
import { Label, Node, on, prefab, type Ref, ref } from '@/engine'
import { ActivityBanner } from '@/features/activities'
import { ActivityCasinoComponent } from '@/features/eventGames/wheel/ActivityCasinoComponent'
import { PrizeRing } from '@/features/eventGames/wheel/PrizeRing'

/**
 * The caption sits above the value, at y 13 and -12. The optional row ref points at the whole box,
 * so the free-refresh counter can be handled together with its caption. Three boxes of 176 with
 * two gaps of 4 take 536 across.
 */
const Counter = ({ text, value, row }: { text: string; value: Ref<Label>; row?: Ref<Node> }): Node => (
  <Box ref={row} width={176} height={52}>
    <Quiet text={text} size={18} width={172} y={13} />
    <Value ref={value} size={24} width={172} y={-12} />
  </Box>
)

/** A button that costs gold. The code writes its caption. */
function GoldButton({
  caption,
  ...button
}: Parameters<typeof PriceButton>[0] & { caption: Ref<Label> }): Node {
  // The text is empty here because the caption is written later through the ref filled below.
  const made: Node = <PriceButton {...button} text="" icon="gold" />
  // This has to follow the line that makes the button, since the Label is looked up among its
  // children. The lookup yields a single Label, which must be the caption and not the price.
  caption.current = made.getComponentInChildren(Label)!
  return made
}

export default prefab(() => {
  // These keys are spread straight into the component's props, so renaming one means renaming the
  // prop too.
  const parts = {
    banner: ref(ActivityBanner),
    ring: ref(PrizeRing),
    freeTimeNode: ref(Node),
    freeRefreshTimeLabel: ref(Label),
    refreshTimeLabel: ref(Label),
    leftTimesLabel: ref(Label),
    btnNode: ref(Node),
    oneFreeBtnNode: ref(Node),
    oneItemBtnNode: ref(Node),
    oneDiamondBtnNode: ref(Node),
    tenItemBtnNode: ref(Node),
    tenDiamondBtnNode: ref(Node),
    oneTimeLabel: ref(Label),
    onePriceLabel: ref(Label),
    tenTimeLabel: ref(Label),
    tenPriceLabel: ref(Label),
    oneItemLabel: ref(Label),
    tenItemLabel: ref(Label),
  }
  // The free, ticket and gold buttons for one draw share this place, so just one of them should be
  // active at a time. Being a function, it gives each button its own handler.
  const one = () => ({ x: -134, width: 250, onClick: on(ActivityCasinoComponent, 'oneClick') })
  // Mirrors the single draw: centred at 134 and 250 wide, it spans 9 to 259, which leaves 18
  // between the two columns.
  const ten = () => ({ x: 134, width: 250, onClick: on(ActivityCasinoComponent, 'tenClick') })
  return (
    <Page name="prefabActivityCasino">
      <ActivityCasinoComponent {...parts} />
      <Banner ref={parts.banner}>
        <InfoButton onClick={on(ActivityCasinoComponent, 'detailClick')} />
        <IconButton
          name="chances"
          icon="dice"
          color="cream"
          top={88}
          right={12}
          onClick={on(ActivityCasinoComponent, 'onProbabilityClick')}
        />
      </Banner>
      <Below>
        <Ring ref={parts.ring} named={true} />
        <Line height={52} gap={4}>
          <Counter text="activitySpin_left" value={parts.leftTimesLabel} />
          <Counter text="activitySpin_free" value={parts.freeRefreshTimeLabel} row={parts.freeTimeNode} />
          <Counter text="activitySpin_reset" value={parts.refreshTimeLabel} />
        </Line>
        <Box height={78}>
          <Box name="buttons" ref={parts.btnNode} active={false}>
            <TextButton name="oneFreebtn" ref={parts.oneFreeBtnNode} text="102373" size="l" {...one()} />
            <PriceButton
              name="oneitembtn"
              ref={parts.oneItemBtnNode}
              text="system_131841"
              color="blue"
              icon="ticket"
              priceRef={parts.oneItemLabel}
              {...one()}
            />
            <GoldButton
              name="onediamondbtn"
              ref={parts.oneDiamondBtnNode}
              caption={parts.oneTimeLabel}
              priceRef={parts.onePriceLabel}
              {...one()}
            />
            <PriceButton
              name="tenitembtn"
              ref={parts.tenItemBtnNode}
              text="system_131842"
              color="blue"
              icon="ticket"
              priceRef={parts.tenItemLabel}
              {...ten()}
            />
            <GoldButton
              name="tendiamondbtn"
              ref={parts.tenDiamondBtnNode}
              caption={parts.tenTimeLabel}
              priceRef={parts.tenPriceLabel}
              {...ten()}
            />
          </Box>
        </Box>
      </Below>
    </Page>
  )
})
