/*
 * Builds the small popup over a tapped tile: a pulsing pin, a button and a plate with the
 * coordinates. WorldTilePopupComponent holds all three and handles the button.
 */
import { Box, Picture, TextButton, Title } from '#/assets/kit'
import { pulse } from '#/assets/motion/clips'
import { Animation, Label, Node, on, prefab, ref } from '@/engine'
import { WorldTilePopupComponent } from '@/features/world/popups/WorldTilePopupComponent'

export default prefab(() => {
  // `pin` is the box around the pin picture. The pulse runs on the picture inside, so the box can
  // be shown, hidden or moved without touching the animation.
  const [place, button, pin] = [ref(Label), ref(Node), ref(Node)]
  return (
    <Box name="prefabWorldTilePopup">
      <WorldTilePopupComponent CoordLabel={place} BtnNode={button} PinNode={pin} />
      <Box ref={pin} name="pinNode" y={66}>
        <Picture of="pin" size={56}>
          <Animation defaultClip={pulse('pin')} playOnLoad={true} />
        </Picture>
      </Box>
      <TextButton
        ref={button}
        name="btn1"
        text="102710"
        icon="home"
        width={230}
        y={46}
        scale={0.8}
        onClick={on(WorldTilePopupComponent, 'btn_function_1')}
      />
      <Picture of="world/name_plate" width={150} y={116} scale={0.8}>
        <Title ref={place} size={20} width={134} />
      </Picture>
    </Box>
  )
})
