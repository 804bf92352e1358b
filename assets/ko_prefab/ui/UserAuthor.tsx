/*
 * Builds a small consent dialog with a picture, a text and two buttons, run by `UserAuthor`. It
 * has no close button, so the player leaves through one of the two choices.
 */
import { Body, Dialog, Picture, TextButton } from '#/assets/kit'
import { Node, on, prefab, ref } from '@/engine'
import { UserAuthor } from '@/features/profile/consent/UserAuthor'

export default prefab(() => {
  // The consent button has no click handler in this tree; its node is handed over as `BtnSure`
  // instead.
  const consent = ref(Node)
  return (
    <Dialog name="UserAuthor" title="100114" close={false} width={540} height={470}>
      <UserAuthor BtnSure={consent} />
      <Picture of="friends" size={120} y={108} />
      <Body text="102263" size={24} width={440} height={100} y={-14} />
      <TextButton
        name="later"
        text="102264"
        color="blue"
        width={220}
        x={-118}
        bottom={32}
        onClick={on(UserAuthor, 'OnCancleClick')}
      />
      <TextButton name="BtnSure" ref={consent} text="102265" width={220} x={118} bottom={32} />
    </Dialog>
  )
})
