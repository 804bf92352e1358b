/*
 * Builds a sharing page with two claimable heaps side by side, boxes on the left and gold on the
 * right, above a line of text and the share button. Both heaps come from one function and differ
 * in their refs, their children and the type that their claim button sends to getReward.
 */
import { Body, ClaimButton, type Holding, Inset, Picture, Quiet, TextButton, Value } from '#/assets/kit'
import { Banner, BELOW, Page, WIDTH } from '#/assets/kit/activities'
import { pop } from '#/assets/motion/clips'
import { Animation, Button, Label, Node, on, picture, prefab, ref, Sprite } from '@/engine'
import { ActivityBanner } from '@/features/activities'
import { ActivityEveryDayReward } from '@/features/activities/sharing/ActivityEveryDayReward'

/**
 * The order matters: it becomes the order of the icons array given to the component.
 */
const HEAPS = ['empty', 'few_boxes', 'many_boxes', 'little_gold', 'much_gold']
/**
 * Each heap is WIDTH / 2 - 6 wide, so this centre puts its outer edge at WIDTH / 2 and its inner
 * edge 6 from the middle, a gap of 12.
 */
const HEAP_X = WIDTH / 4 + 3

/**
 * A function, because the two heaps need separate refs.
 */
const heapParts = () => ({ icon: ref(Sprite), count: ref(Label), button: ref(Button) })

export default prefab(() => {
  const [boxes, gold] = [heapParts(), heapParts()]
  const ui = {
    banner: ref(ActivityBanner),
    newuserRwdDesc: ref(Label),
    shareRwdDesc: ref(Label),
    shareDesc: ref(Label),
    shareBtn: ref(Button),
    flyDiamondNode: ref(Node),
    boxAni: ref(Animation),
  }
  const note = { size: 21, smallest: 16, width: 236, height: 60, top: 14 }
  return (
    <Page name="prefabActivityEveryDayReward">
      <ActivityEveryDayReward
        {...ui}
        boxIcon={boxes.icon}
        boxNum={boxes.count}
        boxBtn={boxes.button}
        diamondIcon={gold.icon}
        diamondNum={gold.count}
        diamondBtn={gold.button}
        icons={HEAPS.map(name => picture(`sharing/${name}`))}
      />
      <Banner ref={ui.banner} title="share_bottle_002" />
      <Heap name="boxes" parts={boxes} type="1" x={-HEAP_X}>
        <Body ref={ui.newuserRwdDesc} {...note} />
        <Picture ref={ui.boxAni} of="chest2" size={120} y={70} active={false}>
          <Animation defaultClip={pop('arrive')} />
        </Picture>
      </Heap>
      <Heap name="gold" ref={ui.flyDiamondNode} parts={gold} type="2" x={HEAP_X}>
        <Body ref={ui.shareRwdDesc} {...note} />
      </Heap>
      <Quiet ref={ui.shareDesc} name="sharesLeft" size={23} width={WIDTH} bottom={112} />
      <TextButton
        name="share"
        ref={ui.shareBtn}
        text="102375"
        color="blue"
        size="l"
        width={320}
        bottom={18}
        onClick={on(ActivityEveryDayReward, 'onShareClick')}
      />
    </Page>
  )
})

/**
 * The type travels as a string argument of the click handler.
 */
interface HeapOf extends Holding {
  parts: ReturnType<typeof heapParts>
  type: string
}

/**
 * The claim button starts hidden and has to be activated through its ref. Children come last, so
 * they are drawn over the heap's own parts.
 */
function Heap({ parts, type, children, ...place }: HeapOf): Node {
  return (
    <Inset {...place} width={WIDTH / 2 - 6} top={BELOW.banner} bottom={156}>
      <Picture ref={parts.icon} of="sharing/empty" y={30} />
      <Value ref={parts.count} name="count" size={40} width={200} y={-88} />
      <ClaimButton
        name="claim"
        ref={parts.button}
        text="101117"
        width={210}
        bottom={16}
        active={false}
        onClick={on(ActivityEveryDayReward, 'getReward', type)}
      />
      {children}
    </Inset>
  )
}
