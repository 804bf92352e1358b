/*
 * Builds the dialog for choosing an area: a globe, a text, a field with the current choice, and a
 * go button. Tapping the field calls WorldMapChooseAreaComponent, which also holds the hidden list
 * panel and a hidden row to fill it with. Each row carries its own
 * WorldMapChooseAreaCellComponent, which takes the tap on that row.
 */
import { Body, Box, Dialog, List, Picture, TextButton, Title, Value } from '#/assets/kit'
import { Button, Label, Node, on, prefab, ref } from '@/engine'
import { WorldMapChooseAreaCellComponent } from '@/features/world/areas/WorldMapChooseAreaCellComponent'
import { WorldMapChooseAreaComponent } from '@/features/world/areas/WorldMapChooseAreaComponent'

/**
 * The field takes this width and the rest follows from it: the list panel is 420 wide, the list
 * and its rows 380, and the mark inside a row 356.
 */
const WIDTH = 400

/**
 * Returns bare parts instead of a wrapped node and is called as a function, so the script and the
 * Button land on the row's own box and the whole row can be tapped.
 */
function Cell() {
  const [label, mark] = [ref(Label), ref(Node)]
  return [
    <WorldMapChooseAreaCellComponent arenaLabel={label} chooseNode={mark} />,
    <Button clickEvents={[on(WorldMapChooseAreaCellComponent, 'onBtnClickChoose')]} />,
    <Picture ref={mark} name="chooseNode" of="kit/groove_key" width={WIDTH - 44} height={52} />,
    <Title ref={label} size={25} width={WIDTH - 70} outline={0} />,
  ]
}

export default prefab(() => {
  // `row` is a pattern kept outside the list and switched off; `rows` is the list's content, where
  // rows belong.
  const [list, rows, row] = [ref(Node), ref(Node), ref(Node)]
  const [title, text, chosen] = [ref(Label), ref(Label), ref(Label)]
  return (
    <Dialog name="WorldUIChooseArea" title="102687" titleRef={title} width={540} height={660}>
      <WorldMapChooseAreaComponent
        worldArenaScrollView={list}
        content={rows}
        item={row}
        curArenaLabel={chosen}
        labTitle={title}
        labContent={text}
      />
      <Picture of="kit/rays" size={260} y={170} />
      <Picture of="globe" size={170} y={170} />
      <Body ref={text} text="102688" width={440} height={90} y={22} />
      <Picture name="province" of="kit/input" width={WIDTH} height={72} y={-80}>
        <Button clickEvents={[on(WorldMapChooseAreaComponent, 'onBtnClickChoose')]} />
        <Value ref={chosen} size={27} x={-24} width={WIDTH - 110} />
        <Picture of="kit/unfold" right={12} />
      </Picture>
      <TextButton
        name="go"
        text="102321"
        size="l"
        bottom={40}
        onClick={on(WorldMapChooseAreaComponent, 'onBtnClickGo')}
      />
      <Picture
        ref={list}
        name="provinces"
        of="kit/frame_navy"
        width={WIDTH + 20}
        height={530}
        y={0}
        active={false}
      >
        <List contentRef={rows} width={WIDTH - 20} height={490} gap={0} />
      </Picture>
      <Box ref={row} name="province_row" width={WIDTH - 20} height={60} active={false}>
        {Cell()}
      </Box>
    </Dialog>
  )
})
