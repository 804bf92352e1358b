/*
 * Asks for a second consent before a character is deleted, with the character shown above the
 * question. Cancel calls the component's `close`, and the red button calls `onSureClick`.
 */
import { Body, Dialog, Line, TextButton } from '#/assets/kit'
import { CharacterRow } from '#/assets/kit/account'
import { on, prefab, ref } from '@/engine'
import { CharacterDeletePanel } from '@/features/account/servers/CharacterDeletePanel'
import { UserServerItem } from '@/features/account/servers/UserServerItem'

export default prefab(() => {
  // Typed as the component on the row, so the panel can fill in the character through it.
  const character = ref(UserServerItem)
  return (
    <Dialog name="CharacterDeletePanel" title="delete_char001" icon="bin" width={540} fit={true}>
      <CharacterDeletePanel character={character} />
      <CharacterRow ref={character} width={460} />
      <Body text="delete_char002" size={25} width={440} />
      <Line gap={24} height={62}>
        <TextButton name="cancel" text="102251" color="blue" onClick={on(CharacterDeletePanel, 'close')} />
        <TextButton name="sure" text="102252" color="red" onClick={on(CharacterDeletePanel, 'onSureClick')} />
      </Line>
    </Dialog>
  )
})
