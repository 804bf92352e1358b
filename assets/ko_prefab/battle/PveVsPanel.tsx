/*
 * Lays out the dialog for a chain of up to nine stages, with a name above them and one button
 * below. The refs made here tie the drawn parts to PveVsPanel, which gets the name label and the
 * stages in the order they stand in the row. A press of the button goes to that component's
 * OnLevelClick.
 */
import { Dialog, Line, Name, Picture, TextButton } from '#/assets/kit'
import { Color, Label, Node, on, prefab, type Ref, ref } from '@/engine'
import { PveVsItem } from '@/features/home/areas/PveVsItem'
import { PveVsPanel } from '@/features/home/areas/PveVsPanel'

const MOST_STAGES = 9
/** Around the next stage to fight, whose star is as golden as those of the stages won. */
const MARK = Color.fromHex('e8412f')

/**
 * Three pictures share one centre, and PveVsItem gets a ref to each of them as a separate state.
 * The node starts inactive, so a stage stays hidden until something switches it on.
 */
function Stage({ stage }: { stage: Ref<PveVsItem> }) {
  const [next, later, reached] = [ref(Node), ref(Node), ref(Node)]
  return (
    <Node width={50} height={56} active={false}>
      <PveVsItem ref={stage} imgSelect={next} imgNormal={later} imgHigh={reached} />
      <Picture ref={next} of="kit/ring" size={60} tint={MARK} />
      <Picture ref={later} of="kit/star_off" size={44} />
      <Picture ref={reached} of="kit/star" size={44} />
    </Node>
  )
}

export default prefab(() => {
  const name = ref(Label)
  // With all nine stages active the row takes 9 * 50 + 8 * 2 = 466 units, so a higher count needs
  // a wider row or smaller stages.
  const stages = Array.from({ length: MOST_STAGES }, () => ref(PveVsItem))
  return (
    <Dialog name="PveVsPanel" title="area_landing" icon="missile" height={360}>
      <PveVsPanel name_char={name} stages={stages} />
      <Name ref={name} size={32} width={460} y={78} />
      <Line gap={2} y={10} height={56}>
        {stages.map(stage => (
          <Stage stage={stage} />
        ))}
      </Line>
      <TextButton text="102007" size="l" width={300} bottom={18} onClick={on(PveVsPanel, 'OnLevelClick')} />
    </Dialog>
  )
})
