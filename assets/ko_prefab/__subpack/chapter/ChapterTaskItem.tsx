/*
 * Builds one row of the chapter task list, with text, rewards, progress and an area on the right
 * for the task's state. The component gets a ref to each piece that depends on state, backgrounds
 * included. Go and claim clicks return to methods of the same component.
 */
import { Body, Box, ClaimButton, GoButton, Picture, Title, Value } from '#/assets/kit'
import { Rewards } from '#/assets/kit/quests/Rewards'
import { Color, Label, Node, on, prefab, QuickTaps, ref } from '@/engine'
import { ChapterTaskItem } from '@/features/quests/chapters/ChapterTaskItem'
import { RewardSlots } from '@/features/quests/RewardSlots'

/**
 * Used by the row and both backgrounds, so the two pictures cover each other exactly.
 */
const SIZE = { width: 534, height: 88 }

export default prefab(() => {
  const [text, progress, rewards] = [ref(Label), ref(Label), ref(RewardSlots)]
  const [go, claim, claimed, check, dark, light] = [
    ref(Node),
    ref(Node),
    ref(Node),
    ref(Node),
    ref(Node),
    ref(Node),
  ]
  // Go, claim and the check mark with its caption all stand at x 190, so they are meant as
  // alternatives. None is inactive here, which means they overlap until the component hides some.
  // The tinted background is passed as bgNormal and the plain one as bgRecived.
  return (
    <Box name="ChapterTaskItem" {...SIZE}>
      <ChapterTaskItem
        descLabel={text}
        progressLabel={progress}
        rewards={rewards}
        goBtn={go}
        claimBtn={claim}
        claimedNode={claimed}
        checkMark={check}
        bgNormal={dark}
        bgRecived={light}
      />
      <Picture ref={light} of="kit/row" {...SIZE} />
      <Picture ref={dark} of="kit/row" tint={Color.fromHex('2f57b8')} {...SIZE} />
      <Body ref={text} size={23} smallest={16} x={-246} y={20} width={360} height={34} align="left" />
      <Rewards ref={rewards} x={-246} y={-15} />
      <Value ref={progress} size={21} x={114} y={-15} width={130} align="right" />
      <GoButton
        name="go"
        ref={go}
        text="chapter_task001"
        size="s"
        x={190}
        y={2}
        onClick={on(ChapterTaskItem, 'onClickGo')}
      />
      <ClaimButton
        name="claim"
        ref={claim}
        text="chapter_task002"
        size="s"
        x={190}
        y={2}
        onClick={on(ChapterTaskItem, 'onClickRecived')}
      >
        <QuickTaps chain="claims" />
      </ClaimButton>
      <Picture ref={check} of="check" size={38} x={190} y={18} />
      <Title ref={claimed} text="102316" size={19} width={130} x={190} y={-16} />
    </Box>
  )
})
