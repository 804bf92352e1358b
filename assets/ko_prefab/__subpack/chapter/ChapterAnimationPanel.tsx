/*
 * Builds the full-screen chapter opening: three gears, two picture halves with a title and a name,
 * and a click area over the whole screen. The component gets refs to the moving pieces and labels,
 * and a click calls its close handler.
 */
import { Box, FILL, Picture, Title, Veil } from '#/assets/kit'
import { Button, Label, Node, on, prefab, ref, Sprite } from '@/engine'
import { ChapterAnimationPanel } from '@/features/quests/chapters/ChapterAnimationPanel'

const HALF = { width: 300, height: 160 }

export default prefab(() => {
  const cogs = [ref(Node), ref(Node), ref(Node)]
  const [left, right, title, name] = [ref(Sprite), ref(Sprite), ref(Label), ref(Label)]
  // Both halves start far out: with anchorX 1 at -500 the left one covers -800 to -500, and the
  // right one covers 500 to 800. The labels are children of the halves and so move along with
  // them.
  return (
    <Box name="ChapterAnimationPanel" {...FILL}>
      <ChapterAnimationPanel
        cogs={cogs}
        leftImage={left}
        rightImage={right}
        titleLabel={title}
        nameLabel={name}
      />
      <Veil />
      <Picture ref={cogs[0]} of="gear" size={150} y={230} />
      <Picture ref={cogs[1]} of="gear" size={96} x={-108} y={196} />
      <Picture ref={cogs[2]} of="gear" size={96} x={108} y={196} />
      <Picture ref={left} {...HALF} anchorX={1} x={-500}>
        <Title ref={title} size={40} width={520} y={118} />
      </Picture>
      <Picture ref={right} {...HALF} anchorX={0} x={500}>
        <Title ref={name} size={46} width={580} y={-124} color="news" />
      </Picture>
      <Box name="close" {...FILL}>
        <Button pressedScale={1} clickEvents={[on(ChapterAnimationPanel, 'onClickcClose')]} />
      </Box>
    </Box>
  )
})
