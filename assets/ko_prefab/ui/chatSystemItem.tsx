/*
 * Builds the one-line system notice shown between chat messages, a text on a plate, both filled in
 * by ChatSystemItem.
 */
import { Body, Box, Picture } from '#/assets/kit'
import { CELL_WIDTH } from '#/assets/kit/chat/speaker'
import { Label, Node, prefab, ref } from '@/engine'
import { ChatSystemItem } from '@/features/chat/cells/ChatSystemItem'

export default prefab(() => {
  const [words, plate] = [ref(Label), ref(Node)]
  // The cell hangs from its top edge: the plate starts 7 below it and is 34 high, leaving 8 of the
  // 49 free underneath.
  return (
    <Box name="chatSystemItem" width={CELL_WIDTH} height={49} anchorY={1}>
      <ChatSystemItem item_msg={words} plate={plate} />
      <Picture ref={plate} of="chat/notice" width={556} height={34} y={-7} anchorY={1}>
        <Body ref={words} size={20} smallest={13} width={540} height={34} />
      </Picture>
    </Box>
  )
})
