/*
 * Lays out the card for one side's armies in a report: a title, a header with force, player and
 * total, and a grid for the cells. NBPWidgetArmyList gets the refs, among them the empty grid as
 * armyNodes, and also takes the click on the bonuses button.
 */
import { Box, Line, Name, Picture, Snug, TextButton, Title } from '#/assets/kit'
import { Card, Cells, INNER } from '#/assets/kit/mail/cards'
import { Label, Node, on, prefab, ref } from '@/engine'
import { NBPWidgetArmyList } from '@/features/mail/report/widgets/NBPWidgetArmyList'

export default prefab(() => {
  // Both objects are spread into NBPWidgetArmyList, so their keys must match its property names.
  // The attacker and defender tags have the same picture, size and place, which keeps the force
  // name over them where it is, whichever of the two is shown.
  const nodes = { armyNodes: ref(Node), attackerBg: ref(Node), defenderBg: ref(Node), titleNode: ref(Node) }
  const labels = { forceName: ref(Label), playerName: ref(Label), totalCount: ref(Label) }
  return (
    <Card gap={8}>
      <NBPWidgetArmyList {...nodes} {...labels} />
      <Name ref={nodes.titleNode} text="102643" size={27} />
      <Box name="header" width={INNER} height={66}>
        {/* Neither red nor blue: those tell friend from foe in the battle itself. */}
        <Picture ref={nodes.attackerBg} of="kit/tag_violet" width={136} x={-192} y={14} />
        <Picture ref={nodes.defenderBg} of="kit/tag_violet" width={136} x={-192} y={14} />
        <Title ref={labels.forceName} size={20} width={104} x={-200} y={14} />
        <Name ref={labels.playerName} x={-114} y={14} width={230} align="left" />
        <Line anchorX={0} x={-252} y={-20}>
          <Snug text="mail_units" size={20} color="quiet" />
          <Snug name="total" ref={labels.totalCount} color="plain" />
        </Line>
        <TextButton
          name="bonuses"
          text="112027"
          size="s"
          color="blue"
          right={0}
          y={6}
          onClick={on(NBPWidgetArmyList, 'onDetailButtonClick')}
        />
      </Box>
      <Cells ref={nodes.armyNodes} />
    </Card>
  )
})
