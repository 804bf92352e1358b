/*
 * Builds a dialog with one text field, limited by most to 20, and a send button.
 * AddFriendContentPanel shares the field's ref, so its Click handler can read what was typed.
 */
import { Dialog, Input, Picture, Quiet, TextButton } from '#/assets/kit'
import { EditBox, on, prefab, ref } from '@/engine'
import { AddFriendContentPanel } from '@/features/friends/requests/AddFriendContentPanel'

export default prefab(() => {
  const input = ref(EditBox)
  return (
    <Dialog name="AddFriendContentPanel" title="102431" width={540} fit={true} gap={14}>
      <AddFriendContentPanel input={input} />
      <Picture of="friends" size={100} />
      <Input ref={input} hint="102432" most={20} width={450} />
      <Quiet text="102433" />
      <TextButton
        name="send"
        text="102434"
        size="l"
        width={280}
        onClick={on(AddFriendContentPanel, 'Click')}
      />
    </Dialog>
  )
})
