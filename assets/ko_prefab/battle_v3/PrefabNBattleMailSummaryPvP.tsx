/*
 * Lays out the summary of a battle between players: the result, a strip with place and time, and
 * the two leaders facing each other. NBPWidgetSummaryPvP holds the parts common to both, and a
 * SummarySide on each leader's box holds that leader's own labels, head and chips.
 */
import { Box, Chip, Head, Name, Quiet, Title } from '#/assets/kit'
import { Card, Divider, INNER } from '#/assets/kit/mail/cards'
import { Result } from '#/assets/kit/mail/report'
import { Coordinates } from '#/assets/kit/places'
import { Label, Node, prefab, type Ref, ref, Sprite } from '@/engine'
import { NBPWidgetSummaryPvP, SummarySide } from '@/features/mail/report/widgets/NBPWidgetSummaryPvP'

export default prefab(() => {
  // The two SummarySide refs are created here and filled inside Leader, which is how the main
  // component reaches each side.
  const [left, right, win, lose] = [ref(SummarySide), ref(SummarySide), ref(Node), ref(Node)]
  const [place, time] = [ref(Label), ref(Label)]
  return (
    <Card gap={2}>
      <NBPWidgetSummaryPvP
        left={left}
        right={right}
        winBg={win}
        loseBg={lose}
        warPos={place}
        dateTime={time}
      />
      <Result win={win} lose={lose} />
      <Box width={INNER} height={44}>
        <Quiet text="mbp_d_006" left={4} width={112} align="left" />
        <Coordinates ref={place} left={122} align="left" />
        <Quiet ref={time} right={4} width={180} align="right" />
      </Box>
      <Divider />
      <Box name="leaders" width={INNER} height={186}>
        <Leader side={left} x={-146} />
        <Title text="mail_versus" size={52} width={110} y={26} color="news" />
        <Leader side={right} x={146} />
      </Box>
    </Card>
  )
})

/**
 * Used above its own place in the file, which works because function declarations are hoisted. The
 * sign of x also picks the box's name: -146 gives 'left' and 146 gives 'right', so a leader must
 * not be put there with the wrong sign.
 */
function Leader({ side, x }: { side: Ref<SummarySide>; x: number }): Node {
  // The attack and defend chips lie on the same spot at y -14, so a side should show one of them
  // at a time.
  const [head, name, place, attack, defend] = [ref(Sprite), ref(Label), ref(Label), ref(Node), ref(Node)]
  return (
    <Box name={x < 0 ? 'left' : 'right'} ref={side} x={x}>
      <SummarySide avatar={head} leaderName={name} location={place} attack={attack} defend={defend} />
      <Head pictureRef={head} width={100} y={34} />
      <Chip ref={attack} text="mbp_d_016" y={-14} />
      <Chip ref={defend} text="mbp_d_017" y={-14} />
      <Name ref={name} width={226} y={-46} />
      <Coordinates ref={place} size={19} height={32} y={-76} />
    </Box>
  )
}
