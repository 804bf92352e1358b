/*
 * Shows one building's name, bonus and two counts above a list of rows, each with its own recycle
 * button. `BuildingRecyclePanel` fills the heading and the list, and `RecycleLine` on a row fills
 * that row and takes its press.
 */
import { Body, Dialog, LongList, Name, Quiet, Row, TextButton } from '#/assets/kit'
import { Thing } from '#/assets/kit/things'
import { Label, type Node, on, prefab, ref } from '@/engine'
import { BuildingRecyclePanel, RecycleLine } from '@/features/handbook/BuildingRecyclePanel'
import { KeyButton } from '@/ui/controls'
import { PropItem } from '@/ui/items'
import { EntryList } from '@/ui/lists'

export default prefab(() => {
  // `count` and `most` share one line, aligned to opposite edges, so long texts grow towards each
  // other.
  const [name, bonus, count, most] = [ref(Label), ref(Label), ref(Label), ref(Label)]
  const list = ref(EntryList)
  return (
    <Dialog name="BuildingRecyclePanel" title="102387" height={640}>
      <BuildingRecyclePanel LabName={name} LabBuff={bonus} LabCount={count} LabMax={most} list={list} />
      <Name ref={name} size={31} width={500} top={22} />
      <Body ref={bonus} color="good" width={500} height={32} top={66} />
      <Quiet ref={count} width={240} left={22} top={108} align="left" />
      <Quiet ref={most} width={250} right={22} top={108} align="right" />
      <LongList ref={list} width={516} top={146} bottom={14} gap={8}>
        <Level />
      </LongList>
    </Dialog>
  )
})

/**
 * The row keeps 200 free on the right for a button that needs 180 + 14 = 194, and 104 on the left
 * for a picture that ends at 14 + 74 = 88. Wider contents need a larger `room` or `indent`, or the
 * texts will run under them.
 */
function Level(): Node {
  const [icon, level, count, button] = [ref(PropItem), ref(Label), ref(Label), ref(KeyButton)]
  return (
    <Row width={504} titleRef={level} textRef={count} indent={104} room={200}>
      <RecycleLine icon={icon} LabLevel={level} LabCount={count} Btn={button} />
      <Thing ref={icon} width={74} left={14} y={3} />
      <TextButton
        name="recycle"
        ref={button}
        text="102390"
        width={180}
        right={14}
        y={2}
        onClick={on(RecycleLine, 'onClick')}
      />
    </Row>
  )
}
