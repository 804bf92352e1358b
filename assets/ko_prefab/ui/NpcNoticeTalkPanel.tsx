import { Box, Bubble, FILL } from '#/assets/kit'
import { Node, prefab, RichText, ref } from '@/engine'
import { NpcNoticeTalkPanel } from '@/features/tutorial/dialogs/NpcNoticeTalkPanel'

export default prefab(() => {
  const [back, words] = [ref(Node), ref(RichText)]
  return (
    <Box name="NpcNoticeTalkPanel" {...FILL}>
      <NpcNoticeTalkPanel backNode={back} msgLabel={words} />
      <Box ref={back} name="back" {...FILL} />
      {/* Beside the adviser, who peeks in from the edge of the main screen (NpcTipItem). */}
      <Box name="advice" right={150} bottom={325}>
        <Bubble tail="right" rich={true} size={24} width={440} x={-220} y={73} textRef={words} />
      </Box>
    </Box>
  )
})
