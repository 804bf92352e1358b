/*
 * Lays a faint full-screen veil for a story step, with quick taps on the "story" chain, and hands
 * the veil's node to NewGuideBlockPanel.
 */
import { Box, FILL, Veil } from '#/assets/kit'
import { Node, prefab, QuickTaps, ref } from '@/engine'
import { NewGuideBlockPanel } from '@/features/tutorial/story/NewGuideBlockPanel'

export default prefab(() => {
  const back = ref(Node)
  return (
    <Box name="NewGuideBlockPanel" {...FILL}>
      <QuickTaps chain="story" />
      <NewGuideBlockPanel nodeBg={back} />
      <Veil ref={back} opacity={20} />
    </Box>
  )
})
