/*
 * Shows a slightly tilted newspaper page with headlines, a picture and two articles, and a button
 * beneath it that calls onPlayAni. NpcPlayerGuidePanel receives the veil, the button, the news
 * picture and a dark shadow.
 */
import { Body, Box, COLORS, FILL, Name, Paper, Picture, Quiet, TextButton, Veil } from '#/assets/kit'
import { Node, on, prefab, ref, Sprite } from '@/engine'
import { NpcPlayerGuidePanel } from '@/features/tutorial/dialogs/NpcPlayerGuidePanel'

const WIDTH = 520
const INK = COLORS.ink
/** The panel grows: its edges must not be seen meanwhile. */
const BEYOND = { top: -600, bottom: -600, left: -400, right: -400 }

export default prefab(() => {
  // The shadow comes after the page and before the button, so it lies over the page while the
  // button stays on top. It reaches 600 units past the top and bottom and 400 past each side,
  // which leaves room for the panel to grow.
  const [back, button, shadow, news] = [ref(Node), ref(Node), ref(Node), ref(Sprite)]
  return (
    <Box name="NpcPlayerGuidePanel" {...FILL}>
      <NpcPlayerGuidePanel backNode={back} btnNode={button} mainBg={news} shadowNode={shadow} />
      <Veil ref={back} />
      <Paper width={580} height={760} y={50} angle={-1.5}>
        <Name text="guide_10003" size={50} width={WIDTH} y={326} color="ink" />
        <Picture of="kit/white" tint={INK} width={WIDTH} height={3} y={286} />
        <Quiet text="guide_10004" width={WIDTH} y={266} />
        <Picture of="kit/white" tint={INK} width={WIDTH} height={3} y={246} />
        <Name text="guide_10005" size={40} width={WIDTH} y={208} />
        <Picture ref={news} of="story/news" y={54} />
        <Body text="guide_10007" size={24} width={WIDTH} height={90} y={-122} />
        <Name text="guide_10006" size={34} width={WIDTH} y={-206} />
        <Body text="guide_10008" size={24} width={WIDTH} height={90} y={-278} />
      </Paper>
      <Picture ref={shadow} name="shadow" of="kit/white" tint={INK} {...BEYOND} />
      <TextButton
        ref={button}
        text="guide_10009"
        size="l"
        width={300}
        y={-410}
        onClick={on(NpcPlayerGuidePanel, 'onPlayAni')}
      />
    </Box>
  )
})
