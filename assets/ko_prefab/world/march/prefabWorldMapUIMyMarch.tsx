/*
 * Builds the list of the player's marches at the left edge of the world map. A header with a count
 * and an arrow stands over a list that holds the march cells and, under them, a row that offers
 * one more queue. WorldMapUIMyMarchComponent gets the cell prefab and the empty column for it, and
 * each cell has its own component for its labels, bar and button.
 */
import {
  Box,
  buttonFaces,
  Column,
  FingerRoom,
  List,
  Picture,
  Progress,
  Quiet,
  TextButton,
  Title,
  Value,
} from '#/assets/kit'
import { Button, Label, Node, on, ProgressBar, prefab, ref } from '@/engine'
import { WorldMapUIMyMarchCellComponent } from '@/features/world/overlay/marchList/WorldMapUIMyMarchCellComponent'
import { WorldMapUIMyMarchComponent } from '@/features/world/overlay/marchList/WorldMapUIMyMarchComponent'
import { KeyButton } from '@/ui/controls'

const WIDTH = 264
const PLATE = { width: WIDTH, height: 84 }
/**
 * Measured from the middle of the plate: 14 - 132 = -118, so text begins 14 inside the left edge.
 * The same number with its sign turned, 118, is the right edge for text aligned to the right.
 */
const LEFT = 14 - WIDTH / 2
/**
 * The button's middle lies at 132 - 60 = 72, so with a width of 104 it reaches from 20 to 124 and
 * leaves 8 free at the right edge. The cells and the offer row share it, which keeps their buttons
 * in one line.
 */
const KEY = { x: WIDTH / 2 - 60, width: 104, size: 's' } as const

const cell = prefab(() => {
  const [kind, target, time, caption] = [ref(Label), ref(Label), ref(Label), ref(Label)]
  // plain and rally are two plates of the same size on the same place, and rally starts inactive.
  // Whoever turns one on has to turn the other off.
  const [plain, rally, bar, button] = [ref(Node), ref(Node), ref(ProgressBar), ref(KeyButton)]
  // One button serves for both speeding up and recalling: the class gets both faces in actionFaces
  // and the caption as btnText, so face, text and action have to change together. The two labels
  // on top share the width without overlapping: kind runs from -118 to 2, target from 2 to 118.
  return (
    <Box name="marchCell" {...PLATE}>
      <WorldMapUIMyMarchCellComponent
        typeLevel={kind}
        targetLabel={target}
        ProgressBar={bar}
        ProgressLabel={time}
        bg1={plain}
        bg2={rally}
        btnMarchSpeedUp={button}
        btnText={caption}
        actionFaces={{ speedUp: buttonFaces('green', 's'), recall: buttonFaces('red', 's') }}
      />
      <Button clickEvents={[on(WorldMapUIMyMarchCellComponent, 'btnClick')]} />
      <Picture ref={plain} of="kit/row" {...PLATE} />
      <Picture ref={rally} of="kit/row_gold" {...PLATE} active={false} />
      <Value ref={kind} size={21} smallest={16} width={120} align="left" x={LEFT} y={24} />
      <Quiet ref={target} size={18} smallest={15} width={116} align="right" x={-LEFT} y={25} />
      <Progress ref={bar} textRef={time} color="blue" onPaper={true} width={132} x={LEFT + 64} y={-11} />
      <TextButton
        name="marchAction"
        ref={[button, caption]}
        text="102211"
        {...KEY}
        y={-11}
        onClick={on(WorldMapUIMyMarchCellComponent, 'onSpeedUpClick')}
      />
    </Box>
  )
})

export default prefab(() => {
  // cells and offer are separate children of the list's content, so the cells can be emptied and
  // filled again while the offer row stays in place below them.
  const [count, arrow, cells, offer] = [ref(Label), ref(Node), ref(Node), ref(Node)]
  const [details, content] = [ref(Node), ref(Node)]
  // In the offer row the plate and its button call the same method, so a tap anywhere on the row
  // counts.
  return (
    <Box name="prefabWorldMapUIMyMarch" left={10} top={136} width={WIDTH} height={50}>
      <WorldMapUIMyMarchComponent
        myMarchLabel={count}
        arrow={arrow}
        detailInfoNode={details}
        contentNode={content}
        cellsNode={cells}
        openNode={offer}
        cellNode={cell}
      />
      <Picture name="infoNode" of="kit/purse" width={WIDTH - 14} x={7}>
        <Button clickEvents={[on(WorldMapUIMyMarchComponent, 'infoBtnClick')]} />
        <FingerRoom width={WIDTH - 14} height={44} />
        <Picture of="tank" size={54} x={LEFT + 6} />
        <Title text="112046" size={23} width={110} align="left" x={LEFT + 38} />
        <Title name="count" ref={count} size={23} width={50} x={58} />
        <Picture ref={arrow} of="kit/unfold" size={32} x={102} />
      </Picture>
      <List name="marches" ref={details} contentRef={content} width={WIDTH} gap={2} ends={2}>
        <Column ref={cells} width={WIDTH} gap={2} />
        <Picture ref={offer} of="kit/row_blue" width={WIDTH} height={66}>
          <Button clickEvents={[on(WorldMapUIMyMarchComponent, 'onClickAddAMarchQueueBtn')]} />
          <Value text="112346" size={20} smallest={14} width={132} align="left" x={LEFT} y={2} />
          <TextButton
            name="addMarch"
            text="102139"
            {...KEY}
            y={2}
            onClick={on(WorldMapUIMyMarchComponent, 'onClickAddAMarchQueueBtn')}
          />
        </Picture>
      </List>
    </Box>
  )
})
