/*
 * Lays out a scrolling list and, beside it, one inactive row that serves as the pattern for its
 * entries. ProbabilityPanel gets the scroll view, the content node and the row.
 */
import { Body, Box, FILL, List, Picture, Value } from '#/assets/kit'
import { Node, prefab, ref, ScrollView } from '@/engine'
import { ProbabilityPanel } from '@/ui/information/ProbabilityPanel'

export default prefab(() => {
  const list = ref(ScrollView)
  // The row's parts have names but no refs, so keep "text" and "percent" steady when changing it.
  const [rows, row] = [ref(Node), ref(Node)]
  return (
    <Box name="ProbabilityPanel" {...FILL}>
      <ProbabilityPanel scrollview={list} content={rows} itemPrefabNode={row} />
      <List ref={list} contentRef={rows} laidOut={false} top={32} bottom={16} width={520} />
      <Box ref={row} name="outcome" active={false} width={520} height={40}>
        <Picture name="bg" of="kit/paper_inset" width={520} height={40} />
        <Body name="text" width={320} x={-244} align="left" size={20} />
        <Value name="percent" width={130} x={244} align="right" size={23} />
      </Box>
    </Box>
  )
})
