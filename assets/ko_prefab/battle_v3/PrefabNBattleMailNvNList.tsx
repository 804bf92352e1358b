/*
 * Lays out a card that compares two sides: a header with a value for each, a divider, and a column
 * for the rows. NBPWidgetNvNList gets the empty column together with the row prefab.
 */
import { Box, Column, Name, Value } from '#/assets/kit'
import { Card, Divider, INNER } from '#/assets/kit/mail/cards'
import { Label, Node, prefab, ref } from '@/engine'
import { NBPWidgetNvNList } from '@/features/mail/report/widgets/NBPWidgetNvNList'
import row from './PrefabNBattleMailNvNCell'

export default prefab(() => {
  // The header values stand at -180 and 180 like those in the row prefab, so a change of columns
  // must be made in both.
  const [rows, left, right] = [ref(Node), ref(Label), ref(Label)]
  return (
    <Card>
      <NBPWidgetNvNList itemsNode={rows} rowPrefab={row} leftVal={left} rightVal={right} />
      <Box width={INNER} height={36}>
        <Value ref={left} color="bad" x={-180} width={140} />
        <Name text="mbp_d_007" width={210} />
        <Value ref={right} color="bad" x={180} width={140} />
      </Box>
      <Divider />
      <Column ref={rows} width={INNER} gap={2} />
    </Card>
  )
})
