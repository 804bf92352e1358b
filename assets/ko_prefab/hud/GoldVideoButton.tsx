/*
 * Shows a video button with a gold mark. The button starts inactive, while its component sits on
 * the column around it, so switching the button leaves the component's own node as it was.
 */
import { Column, Picture } from '#/assets/kit'
import { Feature } from '#/assets/kit/hud'
import { Node, on, prefab, ref } from '@/engine'
import { GoldVideoButton } from '@/features/share/videos/GoldVideoButton'

export default prefab(() => {
  const button = ref(Node)
  return (
    <Column gap={0} width={84}>
      <GoldVideoButton newVdeoCoinBtn={button} />
      <Feature
        name="newVdeoCoinBtn"
        ref={button}
        icon="video"
        text="main_video"
        active={false}
        onClick={on(GoldVideoButton, 'onNewVdeoCoinBtnClick')}
      >
        <Picture of="gold" size={32} x={22} y={-4} />
      </Feature>
    </Column>
  )
})
