/*
 * Builds one dialog that holds several small widgets and gives each something to show. The prefab
 * creates refs, hands them both to the nodes and to the controlling component, and that component
 * fills the widgets when it starts. Taps on the first button come back to the same component,
 * which counts them.
 */
import { Bubble, Dialog, Line, Picture, ShortList, TextButton } from '#/assets/kit'
import { BagCell } from '#/assets/kit/bag/BagCell'
import cell from '#/assets/ko_prefab/item/PropItem'
import { DATA } from '@/data'
import type { ItemData } from '@/data/bag'
import { Label, Node, on, prefab, ref, Widget } from '@/engine'
import { BagItem } from '@/features/bag/panel/BagItem'
import { BagRowItem } from '@/features/bag/panel/BagRowItem'
import { NBattleHPBar } from '@/features/battle/hud/NBattleHPBar'
import { SciencePropItem } from '@/features/science/tree/SciencePropItem'
import { UI } from '@/ui'
import { TypingLabel } from '@/ui/labels/TypingLabel'
import { MList } from '@/ui/lists'
import { ButtonSwitch } from '@/ui/widgets/ButtonSwitch'
import { ComponentData } from '@/ui/widgets/ComponentData'
import { FullScreenFit } from '@/ui/widgets/FullScreenFit'
import { Holder } from '../Holder'

const SPEECH = 'The wind is fair, Captain. Shall we set sail for the outer islands?'
/**
 * Used for the list and the bag row alike. Five item cells of 104 fill the list's width of 520
 * exactly.
 */
const CELLS = 5

/** What prefabs may put on a node of theirs, each with something to do. */
class Widgets extends Holder {
  /**
   * These fields are set through the refs in the prefab below, so they must be in place before
   * start uses them.
   */
  list!: MList<ItemData>
  row!: BagRowItem
  bar!: NBattleHPBar
  speech!: Node
  taps!: ComponentData
  tapLabel!: Label

  override start(): void {
    // The player's own items; with fewer than five, slice simply gives a shorter list.
    const items = DATA.UserData.getItemList()
    this.list.setData(items.slice(0, CELLS))
    // One cell stays empty, and so hidden.
    this.row.show(items.slice(0, CELLS - 1))
    // Shows the bar partly filled, at 60 percent.
    this.bar.progress = 0.6
    // The label is looked up inside the bubble, whose text is only a blank until the typing
    // starts.
    this.speech.getComponentInChildren(TypingLabel)!.StartTyping(SPEECH)
  }

  countTap(): void {
    // The count lives in the ComponentData on the button. It is raised first and then shown, so a
    // count of 0 becomes 1 on the label.
    this.tapLabel.text = String(++this.taps.NumberData)
  }
}

/**
 * The list's cell: the node's 104 by 104 matches the list's height, and the item prefab is handed
 * to the component inside.
 */
const itemCell = prefab(() => (
  <Node name="item" width={104} height={104}>
    <SciencePropItem PropItemPrefab={cell} />
  </Node>
))

const widgets = prefab(() => {
  // The order of the names must match the order of the refs, since they are paired by position.
  const [list, row, bar, fill, speech, taps, tapLabel] = [
    ref(MList),
    ref(BagRowItem),
    ref(NBattleHPBar),
    ref(Node),
    ref(Node),
    ref(ComponentData),
    ref(Label),
  ]
  // The same refs go to BagRowItem and, one each, to the BagCells, so the row drives exactly the
  // cells drawn below it.
  const cells = Array.from({ length: CELLS }, () => ref(BagItem))
  // The bar's fill is anchored at its left edge. With a bar of width 260, x = 3 − 130 starts it 3
  // inside the left end, and its width of 254 leaves 3 at the right.
  return (
    <Dialog name="widgets" title="Widgets" height={760}>
      <Widgets list={list} row={row} bar={bar} speech={speech} taps={taps} tapLabel={tapLabel} />
      <Node name="notch">
        <Widget top={0} />
        <FullScreenFit />
      </Node>
      <Bubble ref={speech} tail="left" text=" " top={30} width={420} />
      <ShortList ref={list} of={itemCell} across={true} width={520} height={104} y={70} />
      <Line name="bag" ref={row} gap={6} y={-60}>
        <BagRowItem cells={cells} />
        {cells.map(one => (
          <BagCell ref={one} />
        ))}
      </Line>
      <Picture of="kit/bar_l" width={260} y={-290}>
        <NBattleHPBar ref={bar} curNode={fill} />
        <Picture ref={fill} of="kit/fill_green_l" anchorX={0} x={3 - 130} width={254} />
      </Picture>
      <TextButton text="0" textRef={tapLabel} x={-130} y={-200} width={180} onClick={on(Widgets, 'countTap')}>
        <ComponentData ref={taps} />
      </TextButton>
      <TextButton text="Level 5" color="blue" x={130} y={-200} width={180}>
        <ButtonSwitch level={5} />
      </TextButton>
    </Dialog>
  )
})

/**
 * Builds a fresh dialog at each call and adds it straight to the popup layer.
 */
export default {
  'Small widgets': () => UI.popLayer.addChild(widgets.instantiate()),
}
