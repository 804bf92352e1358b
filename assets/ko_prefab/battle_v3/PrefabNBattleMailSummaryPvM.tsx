/*
 * Lays out the summary of a battle against a monster: the result, the enemy with place and time,
 * four totals of the player's side, and a grid of rewards. NBPWidgetSummaryPvM gets refs to all of
 * it, partly by spreading the objects below.
 */
import { Box, Head, Line, Name, Quiet, Value } from '#/assets/kit'
import { Card, Cells, INNER } from '#/assets/kit/mail/cards'
import { Result } from '#/assets/kit/mail/report'
import { Coordinates } from '#/assets/kit/places'
import { Label, Node, prefab, ref, Sprite } from '@/engine'
import { NBPWidgetSummaryPvM } from '@/features/mail/report/widgets/NBPWidgetSummaryPvM'

/**
 * Captions are matched to the totals by index, so both lists must keep the same order and length.
 */
const CAPTIONS = ['mbp_d_007', 'mbp_d_008', 'mbp_d_010', 'mbp_d_011']

export default prefab(() => {
  // The rewards grid is passed as rewardNode and as rewardContainer, so hiding the one also hides
  // the other.
  const [win, lose, cells] = [ref(Node), ref(Node), ref(Node)]
  // Object.values keeps the order of these keys, so myPowerSub comes first and gets 'mbp_d_007',
  // while mySurvialCount comes last and gets 'mbp_d_011'. Four boxes of 128 without gaps make a
  // line of 512.
  const totals = {
    myPowerSub: ref(Label),
    myUnitCount: ref(Label),
    myWoundedCount: ref(Label),
    mySurvialCount: ref(Label),
  }
  const enemy = {
    enemyName: ref(Label),
    enemyLevel: ref(Label),
    enemyPosition: ref(Label),
    enemyIcon: ref(Sprite),
  }
  const time = ref(Label)
  return (
    <Card>
      <NBPWidgetSummaryPvM
        {...totals}
        {...enemy}
        winNode={win}
        loseNode={lose}
        rewardNode={cells}
        rewardContainer={cells}
        datetime={time}
      />
      <Result win={win} lose={lose} />
      <Box width={INNER} height={100}>
        <Head pictureRef={enemy.enemyIcon} left={0} />
        <Name ref={enemy.enemyName} left={108} y={22} align="left" />
        <Quiet ref={enemy.enemyLevel} right={0} y={22} width={90} align="right" />
        <Coordinates ref={enemy.enemyPosition} left={108} y={-18} align="left" />
        <Quiet ref={time} right={0} y={-18} width={180} align="right" />
      </Box>
      <Line height={64} gap={0}>
        {Object.values(totals).map((value, i) => (
          <Box width={128}>
            <Quiet text={CAPTIONS[i]} width={124} y={16} />
            <Value ref={value} width={124} y={-16} />
          </Box>
        ))}
      </Line>
      <Cells ref={cells} />
    </Card>
  )
})
