/*
 * Builds the full-screen counterpart of the empty dialog frame, with an icon beside the title and
 * a CONTENT node for whatever is placed inside.
 */
import { Box, FILL, Screen } from '#/assets/kit'
import { Label, Node, prefab, ref, Sprite } from '@/engine'
import { DialogFrameComponent } from '@/ui/frame/DialogFrameComponent'

export default prefab(() => {
  const [icon, title, content] = [ref(Sprite), ref(Label), ref(Node)]
  // The same DialogFrameComponent serves here with an icon but without dfcFrame, so code using the
  // frame must allow for its absence.
  return (
    <Screen name="UIFrameScreen" titleRef={title} iconRef={icon}>
      <DialogFrameComponent dfcIcon={icon} dfcTitle={title} dfcContent={content} />
      <Box name="CONTENT" ref={content} {...FILL} />
    </Screen>
  )
})
