import { Box, FILL, Screen } from '#/assets/kit'
import { Label, Node, prefab, ref } from '@/engine'
import { DialogFrameComponent } from '@/ui/frame/DialogFrameComponent'

export default prefab(() => {
  const [title, content] = [ref(Label), ref(Node)]
  return (
    <Screen name="UIFrameScreen" titleRef={title}>
      <DialogFrameComponent dfcTitle={title} dfcContent={content} />
      <Box name="CONTENT" ref={content} {...FILL} />
    </Screen>
  )
})
