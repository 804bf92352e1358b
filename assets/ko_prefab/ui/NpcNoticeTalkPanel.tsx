import { Box, Bubble, FILL, Head } from '#/assets/kit'
import { Node, prefab, RichText, ref } from '@/engine'
import { NpcNoticeTalkPanel } from '@/features/tutorial/dialogs/NpcNoticeTalkPanel'

export default prefab(() => {
  const [back, words] = [ref(Node), ref(RichText)]
  return (
    <Box name="NpcNoticeTalkPanel" {...FILL}>
      <NpcNoticeTalkPanel backNode={back} msgLabel={words} />
      <Box ref={back} name="back" {...FILL} />
      <Box name="advice" width={640} height={130} bottom={250}>
        <Head of="story/head" width={116} x={-242} />
        <Bubble tail="left" rich={true} size={24} width={440} x={58} y={50} textRef={words} />
      </Box>
    </Box>
  )
})
