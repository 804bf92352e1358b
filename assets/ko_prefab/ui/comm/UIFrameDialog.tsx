/*
 * Builds an empty dialog frame for other content: DialogFrameComponent gets the title label, the
 * frame node and a CONTENT node that fills the dialog.
 */
import { Box, Dialog, FILL } from '#/assets/kit'
import { Label, Node, prefab, ref } from '@/engine'
import { DialogFrameComponent } from '@/ui/frame/DialogFrameComponent'

export default prefab(() => {
  const [title, content, frame] = [ref(Label), ref(Node), ref(Node)]
  // No dfcIcon is passed here, so DialogFrameComponent has to work without one.
  return (
    <Dialog name="UIFrameDialog" titleRef={title} frameRef={frame} width={590} height={700}>
      <DialogFrameComponent dfcTitle={title} dfcContent={content} dfcFrame={frame} />
      <Box name="CONTENT" ref={content} {...FILL} />
    </Dialog>
  )
})
