/*
 * Shows a piece of advice in a rich-text bubble over a full-screen node that draws nothing itself;
 * NpcNoticeTalkPanel gets both nodes and the text.
 */
import { Box, Bubble, FILL } from '#/assets/kit'
import { Node, prefab, RichText, ref } from '@/engine'
import { NpcNoticeTalkPanel } from '@/features/tutorial/dialogs/NpcNoticeTalkPanel'

export default prefab(() => {
  const [back, advice, words] = [ref(Node), ref(Node), ref(RichText)]
  return (
    <Box name="NpcNoticeTalkPanel" {...FILL}>
      <NpcNoticeTalkPanel backNode={back} adviceNode={advice} msgLabel={words} />
      <Box ref={back} name="back" {...FILL} />
      <Node ref={advice} name="advice" x={170}>
        <Bubble tail="right" rich={true} size={24} width={440} x={-220} y={73} textRef={words} />
      </Node>
    </Box>
  )
})
