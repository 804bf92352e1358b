import { Box, FILL, Inset, Name, Picture, Quiet, Selected, TextButton } from '#/assets/kit'
import { Thing } from '#/assets/kit/things'
import { Node, on, prefab, type Ref, ref } from '@/engine'
import { StrengthenexchangePanel } from '@/features/mining/exchange/StrengthenexchangePanel'
import { PropItem } from '@/ui/items'

interface Place {
  name: string
  text: string
  x: number
  cell: Ref<PropItem>
  mark: Ref<Node>
}

function Slot({ name, text, x, cell, mark }: Place): Node {
  const thing: Node = (
    <Thing ref={cell} y={-18}>
      <Selected ref={mark} name="sel" />
    </Thing>
  )
  // The cell shows its child of this name while it is empty.
  thing.find('face/PropItem')!.addChild(<Picture name="addicon" of="plus" size={44} />)
  return (
    <Box name={name} x={x} top={14} width={200} height={150}>
      <Name text={text} width={200} top={0} />
      {thing}
    </Box>
  )
}

export default prefab(() => {
  const ores = [0, 1, 2, 3].map(() => ref(PropItem))
  const [given, wanted, givenMark, wantedMark] = [ref(PropItem), ref(PropItem), ref(Node), ref(Node)]
  return (
    <Box name="StrengthenexchangePanel" {...FILL}>
      <StrengthenexchangePanel
        items={ores}
        fromItem={given}
        toItem={wanted}
        fromMark={givenMark}
        toMark={wantedMark}
      />
      <Slot name="give" text="mining_give" x={-120} cell={given} mark={givenMark} />
      <Picture of="refresh" size={56} top={78} />
      <Slot name="want" text="mining_want" x={120} cell={wanted} mark={wantedMark} />
      <Inset left={16} right={16} top={180} height={164}>
        <Quiet text="mining_owned" size={22} top={10} />
        {ores.map((cell, i) => (
          <Thing name={`ore${i + 1}`} ref={cell} x={(i - 1.5) * 118} y={-18} />
        ))}
      </Inset>
      <TextButton
        name="confirm"
        text="101036"
        size="l"
        width={280}
        bottom={16}
        onClick={on(StrengthenexchangePanel, 'sureexchange')}
      />
    </Box>
  )
})
