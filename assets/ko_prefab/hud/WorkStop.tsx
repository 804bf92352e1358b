/*
 * Shows a wrench button crossed out in red fashion by a small cross. The button starts inactive,
 * and its component stays on the column outside, unaffected when the button is switched.
 */
import { Column, Picture } from '#/assets/kit'
import { Feature } from '#/assets/kit/hud'
import { Node, on, prefab, ref } from '@/engine'
import { WorkStop } from '@/features/home/worker/WorkStop'

export default prefab(() => {
  const button = ref(Node)
  return (
    <Column gap={0} width={84}>
      <WorkStop button={button} />
      <Feature
        name="workStopNode"
        ref={button}
        icon="wrench"
        text="main_stop"
        active={false}
        onClick={on(WorkStop, 'onClickWorkStop')}
      >
        <Picture of="cross" size={30} x={22} y={-4} />
      </Feature>
    </Column>
  )
})
