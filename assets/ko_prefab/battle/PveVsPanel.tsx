import { Dialog, Inset, Line, Name, Picture, TextButton } from '#/assets/kit'
import PropItem from '#/assets/ko_prefab/item/PropItem'
import { Label, Layout, LayoutType, Node, on, prefab, type Ref, ref } from '@/engine'
import { PveVsItem } from '@/features/home/areas/PveVsItem'
import { PveVsPanel } from '@/features/home/areas/PveVsPanel'

const MOST_STAGES = 9

function Stage({ stage }: { stage: Ref<PveVsItem> }) {
  const [next, later, reached] = [ref(Node), ref(Node), ref(Node)]
  return (
    <Node width={50} height={56} active={false}>
      <PveVsItem ref={stage} imgSelect={next} imgNormal={later} imgHigh={reached} />
      <Picture ref={next} of="kit/glow" scale={0.5} />
      <Picture ref={later} of="kit/star_off" size={44} />
      <Picture ref={reached} of="kit/star" size={44} />
    </Node>
  )
}

export default prefab(() => {
  const [title, name, enemies] = [ref(Label), ref(Label), ref(Node)]
  const stages = Array.from({ length: MOST_STAGES }, () => ref(PveVsItem))
  return (
    <Dialog name="PveVsPanel" titleRef={title} icon="missile" height={560}>
      <PveVsPanel title={title} name_char={name} stages={stages} enemies={enemies} cell={PropItem} />
      <Name ref={name} size={32} width={460} y={178} />
      <Line gap={2} y={120} height={56}>
        {stages.map(stage => (
          <Stage stage={stage} />
        ))}
      </Line>
      <Inset width={508} height={190} y={-20}>
        <Node ref={enemies} name="enemies" width={500}>
          <Layout type={LayoutType.Grid} spacingX={10} spacingY={10} centred={true} fitHeight={true} />
        </Node>
      </Inset>
      <TextButton text="102007" size="l" width={300} bottom={18} onClick={on(PveVsPanel, 'OnLevelClick')} />
    </Dialog>
  )
})
