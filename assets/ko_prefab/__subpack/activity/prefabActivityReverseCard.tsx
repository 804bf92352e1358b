/*
 * Builds the card-flipping event page: banner, grand prize strip, card table and a bottom bar with
 * tasks, flip-all and reset buttons. The page component gets refs to the other components, among
 * them the board, the hints and the reset buttons, so it can reach them directly. Clicks from the
 * whole page, including the reset buttons, go to ActivityReverseCard and not to the smaller
 * components.
 */
import { Body, Box, Chip, Inset, Name, PriceButton, RedPoint, TextButton } from '#/assets/kit'
import { Banner, InfoButton, Page, WIDTH } from '#/assets/kit/activities'
import { Below } from '#/assets/kit/eventGames/below'
import { CardTable, Faces, threeFaces } from '#/assets/kit/eventGames/cards'
import { Button, Label, Node, on, prefab, type Ref, ref } from '@/engine'
import { ActivityBanner } from '@/features/activities'
import { ActivityReverseCard } from '@/features/eventGames/cards/ActivityReverseCard'
import { CardBoard } from '@/features/eventGames/cards/CardBoard'
import { CardHints } from '@/features/eventGames/cards/CardHints'
import { ResetButtons } from '@/features/eventGames/cards/ResetButtons'

/**
 * Shared by the four bottom buttons so they line up. Centres at -188, 0 and 188 with width 178
 * give the spans -277 to -99, -89 to 89 and 99 to 277, which leaves gaps of 10. A wider button
 * needs a larger offset as well.
 */
const BUTTON = { width: 178, size: 'l' } as const

/**
 * Places the free and the paid reset button on the same spot, with the ResetButtons component
 * holding refs to both so that it can swap them. The caller's ref goes on the surrounding Box, the
 * node that carries the component.
 */
function Resets({ resets }: { resets: Ref<ResetButtons> }): Node {
  const parts = {
    resetFreeButton: ref(Button),
    resetFreeDesc: ref(Label),
    resetFreeCounter: ref(Node),
    resetFreeTimes: ref(Label),
    resetPayNode: ref(Node),
    resetPayNum: ref(Label),
    resetPayTimes: ref(Label),
  }
  // The free button takes two refs, one for the button and one for its label, and has no fixed
  // caption here. Both buttons call the same onResetClick, so the click itself does not tell free
  // from paid. The free counter chip can be hidden by its own ref; the paid chip exposes just its
  // text.
  return (
    <Box ref={resets} x={188}>
      <ResetButtons {...parts} />
      <TextButton
        name="resetFree"
        ref={[parts.resetFreeButton, parts.resetFreeDesc]}
        {...BUTTON}
        onClick={on(ActivityReverseCard, 'onResetClick')}
      >
        <Chip ref={parts.resetFreeCounter} textRef={parts.resetFreeTimes} right={0} top={-14} />
      </TextButton>
      <PriceButton
        name="resetPay"
        ref={parts.resetPayNode}
        text="turn_card_btn005"
        icon="gold"
        priceRef={parts.resetPayNum}
        {...BUTTON}
        onClick={on(ActivityReverseCard, 'onResetClick')}
      >
        <Chip textRef={parts.resetPayTimes} right={0} top={-20} width={170} />
      </PriceButton>
    </Box>
  )
}

export default prefab(() => {
  const parts = {
    banner: ref(ActivityBanner),
    board: ref(CardBoard),
    hints: ref(CardHints),
    resets: ref(ResetButtons),
    rewardCards: threeFaces(),
    ammunitionNum: ref(Label),
    redPoint: ref(Node),
  }
  // CardTable takes two refs at once, because the board and the hints are both found on that one
  // element. The red point on the tasks button starts hidden and is handed to the page component
  // through redPoint.
  return (
    <Page name="prefabActivityReverseCard">
      <ActivityReverseCard {...parts} />
      <Banner ref={parts.banner}>
        <InfoButton onClick={on(ActivityReverseCard, 'onDetailClick')} />
      </Banner>
      <Below>
        <Inset width={WIDTH} height={72}>
          <Name text="turn_card_reward_name001" size={22} width={206} left={14} y={18} align="left" />
          <Body
            text="turn_card_desc002"
            size={17}
            smallest={13}
            width={206}
            height={36}
            left={14}
            y={-13}
            align="left"
          />
          <Faces faces={parts.rewardCards} size={62} x={42} />
          <TextButton
            name="prizes"
            text="turn_card_btn001"
            color="blue"
            size="s"
            width={122}
            right={10}
            onClick={on(ActivityReverseCard, 'onRewardClick')}
          />
        </Inset>
        <CardTable ref={[parts.board, parts.hints]} />
        <Box height={78}>
          <PriceButton
            name="tasks"
            text="turn_card_btn002"
            color="blue"
            icon="darts"
            priceRef={parts.ammunitionNum}
            {...BUTTON}
            x={-188}
            onClick={on(ActivityReverseCard, 'onTaskClick')}
          >
            <RedPoint ref={parts.redPoint} active={false} />
          </PriceButton>
          <TextButton
            name="flipAll"
            text="turn_card_btn007"
            {...BUTTON}
            onClick={on(ActivityReverseCard, 'onReverseAllCardClick')}
          />
          <Resets resets={parts.resets} />
        </Box>
      </Below>
    </Page>
  )
})
