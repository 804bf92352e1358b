/*
 * Builds the record button with a chip on it, and sends the tap to the component on the outer box.
 */
import { Box, Chip } from '#/assets/kit'
import { Feature } from '#/assets/kit/hud'
import { Node, on, prefab, ref } from '@/engine'
import { RecordUIComponent } from '@/features/hud/record/RecordUIComponent'

export default prefab(() => {
  // The component's recordLabel receives the chip's node, not a text label, so it can show or hide
  // the chip as a whole.
  const notice = ref(Node)
  return (
    <Box width={84} height={92}>
      <RecordUIComponent recordLabel={notice} />
      <Feature name="record" icon="video" text="main_record" onClick={on(RecordUIComponent, 'onRecordClick')}>
        <Chip ref={notice} text="pubilc168" y={-8} width={104} scale={0.8} />
      </Feature>
    </Box>
  )
})
