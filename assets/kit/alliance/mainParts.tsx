// The parts of the alliance's main panel below its header.
import { GameDefine } from '@/core/const'
import { LOCAL } from '@/core/local'
import { Button, Label, Node, on, type Ref, ref } from '@/engine'
import { EditableText } from '@/features/alliance/info/EditableText'
import { FunctionGrid } from '@/features/alliance/main/FunctionGrid'
import { NOTICE_GROWTH, NoticeBoard } from '@/features/alliance/main/NoticeBoard'
import { STARS, StarTaskStrip } from '@/features/alliance/main/StarTaskStrip'
import { Tally } from '@/ui/controls'
import {
  Body,
  Box,
  ClaimButton,
  CountBadge,
  GoButton,
  type Holding,
  IconButton,
  Inset,
  Line,
  Name,
  Picture,
  Quiet,
  RedPoint,
  SignButton,
  Snug,
  Stars,
  Timer,
} from '..'
import { EditablePage } from './editable'

/**
 * The ids reach `onAllianceFunctionClick` as strings, through the click event of each tile.
 * `Unkonw` has to be spelled as the enum spells it, or it would come out undefined.
 */
const { War, Shop, Science, Rank, Help, Territory, Unkonw, Apply } = GameDefine.AllianceFunction

/**
 * Exactly two tiles and the gap between them: 2 * 263 + 10 = 536.
 */
export const WIDTH = 536
/**
 * The star task and the folded notice share this height.
 */
export const STRIP_HEIGHT = 128
const TILE = { width: 263, height: 116 }
const GAP = 10
/**
 * Four rows of 126 and 20 more make 524. The first row starts 15 below the top and the last ends
 * at 393 + 116 = 509, so 15 stay free at the foot too.
 */
export const GRID_HEIGHT = 4 * (TILE.height + GAP) + 2 * GAP

/** Hangs from its top. The finger finds a button by its path, such as "2/itemLeft". */
export function Functions(place: Holding): Node {
  // One ref for each tile that has a mark. They are filled while the list of buttons is built,
  // before `FunctionGrid` gets them.
  const [rallies, shop, science, help, applications] = [ref(Node), ref(Node), ref(Node), ref(Node), ref(Node)]
  // Shared by all marks: each hangs slightly over the tile's top right corner and stays hidden
  // until code shows it.
  const corner = { name: 'tipsNode', top: -6, right: -4, active: false }
  const count = (mark: Ref<Node>) => <CountBadge ref={mark} {...corner} />
  const dot = (mark: Ref<Node>) => <RedPoint ref={mark} {...corner} />
  // The order decides the place: even indexes go left, odd ones right, and each pair makes a row.
  // `Help` has index 4 and so becomes "3/itemLeft"; moving an entry changes the path by which the
  // finger finds it. The four rows hold eight entries, so a ninth would be built but never placed.
  const buttons: [text: string, icon: string, id: number, mark?: Node][] = [
    ['105006', 'mark_4_d', War, count(rallies)],
    ['112176', 'new_function_6', Shop, dot(shop)],
    ['102424', 'new_function_1', Science, dot(science)],
    ['102469', 'new_function_3', Rank],
    ['102670', 'mark_3_a', Help, count(help)],
    ['league_ui_003', 'new_function_7', Territory],
    ['league_ui_002', 'new_function_8', Unkonw],
    ['league_ui_001', 'new_function_5', Apply, count(applications)],
  ]
  // The tiles sit (263 + 10) / 2 = 136.5 to either side of the middle. `Unkonw` gets another
  // background, a paler icon and a lock, but the same button as the rest, so its taps reach
  // `FunctionGrid` as well.
  const tiles = buttons.map(([text, icon, id, mark], i) => (
    <Picture
      name={i % 2 ? 'itemRight' : 'itemLeft'}
      of={id === Unkonw ? 'kit/row_read' : 'kit/row_blue'}
      {...TILE}
      x={((i % 2 ? 1 : -1) * (TILE.width + GAP)) / 2}
    >
      <Button clickEvents={[on(FunctionGrid, 'onAllianceFunctionClick', String(id))]} pressedScale={0.96} />
      <Picture
        name="icon"
        of={`image/alliance/${icon}`}
        size={84}
        left={10}
        y={4}
        opacity={id === Unkonw ? 130 : 255}
      />
      {id === Unkonw && <Picture of="lock" size={44} left={6} top={6} />}
      <Name name="name" text={text} color="ink" size={27} width={148} left={106} y={4} align="left" />
      {mark}
    </Picture>
  ))
  // Rows are named from 1 while the index runs from 0: row index 2 is called "3", takes tiles 4
  // and 5 and starts at 15 + 2 * 126 = 267.
  return (
    <Box name="functions" {...place} width={WIDTH} height={GRID_HEIGHT}>
      <FunctionGrid
        AllianceAssemblyTipsNode={rallies}
        AllianceShopTipsNode={shop}
        AllianceScienceTipsNode={science}
        AllianceHelpTipsNode={help}
        AllianceApplyTipsNode={applications}
      />
      {[0, 1, 2, 3].map(row => (
        <Box
          name={String(row + 1)}
          top={1.5 * GAP + row * (TILE.height + GAP)}
          width={WIDTH}
          height={TILE.height}
        >
          {tiles.slice(2 * row, 2 * row + 2)}
        </Box>
      ))}
    </Box>
  )
}

/** `ref(NoticeBoard)` refers to it; `pushes` is what moves down when it unfolds. */
export function Notice({ pushes, ...place }: Holding & { pushes: Ref<Node> }): Node {
  // `full` refers to the `EditableText` inside the `EditablePage`, so `NoticeBoard` can work with
  // the text and its edit box through one object.
  const [folded, unfolded, excerpt, full] = [ref(Node), ref(Node), ref(Label), ref(EditableText)]
  // A function and not one shared node, because the folded and the unfolded view each need their
  // own copy: a node has a single parent.
  const caption = () => {
    const label = ref(Label)
    const node = <Name ref={label} size={23} left={62} top={12} align="left" />
    // The ref is filled as soon as the element above is created, so the label can be written here.
    // The text is put in directly because the brackets make it something other than a text id.
    label.current!.text = `[${LOCAL.getText('112050')}]`
    return [<Picture of="horn" size={40} left={14} top={8} />, node]
  }
  // The unfolded view is taller than the outer box, which keeps the strip's height. It therefore
  // reaches over what lies below, and that is why `NoticeBoard` is given the node to push down.
  // Its page is 90 shorter and stands 14 above the foot, which leaves 76 at the top for the
  // caption.
  const tall = STRIP_HEIGHT + NOTICE_GROWTH
  // Starts folded: only the excerpt shows, and the page for reading and editing is inactive.
  return (
    <Box name="notice" {...place} width={WIDTH} height={STRIP_HEIGHT}>
      <NoticeBoard
        AllianceNotice1={folded}
        AllianceNotice2={unfolded}
        LabNotice1={excerpt}
        fullText={full}
        FunctionNode={pushes}
      />
      <Inset ref={folded} width={WIDTH} height={STRIP_HEIGHT}>
        {caption()}
        <Body ref={excerpt} size={21} width={WIDTH - 100} height={66} left={18} top={50} align="left" />
        <SignButton
          name="btnShowNoticeEdit"
          sign="unfold"
          right={12}
          onClick={on(NoticeBoard, 'onShowNoticeEdit')}
        />
      </Inset>
      <Inset ref={unfolded} top={0} width={WIDTH} height={tall} active={false}>
        {caption()}
        <SignButton
          name="btnHideNoticeEdit"
          sign="fold"
          right={12}
          top={10}
          onClick={on(NoticeBoard, 'onHideNoticeEdit')}
        />
        <EditablePage
          ref={full}
          width={WIDTH - 28}
          height={tall - 90}
          bottom={14}
          hint="102177"
          onSave={on(NoticeBoard, 'onEditSureClick')}
        />
      </Inset>
    </Box>
  )
}

/** `ref(StarTaskStrip)` refers to it. */
export function StarTask({ notice, ...place }: Holding & { notice: Ref<NoticeBoard> }): Node {
  // These keys are the property names of `StarTaskStrip`, onto which they are spread. Rename one
  // only together with the property there.
  const parts = {
    AllianceStarTaskNode: ref(Node),
    LabStar: ref(Label),
    LabName: ref(Label),
    StarNode: ref(Tally),
    AllianceDismissNode: ref(Node),
    AllianceDismissTime: ref(Label),
    btnReward: ref(Node),
    btnJumpTo: ref(Node),
  }
  // `StarTaskStrip` sits on the outer box and not on the inset that it receives as
  // `AllianceStarTaskNode`. The inset starts hidden, and the component's own node stays active
  // meanwhile. The line of stars begins at 18 - 268 = -250 from the middle, which is 18 from the
  // left edge, like the texts below it.
  return (
    <Box name="starTask" {...place} width={WIDTH} height={STRIP_HEIGHT}>
      <StarTaskStrip {...parts} notice={notice} />
      <Inset ref={parts.AllianceStarTaskNode} width={WIDTH} height={STRIP_HEIGHT} active={false}>
        <Line anchorX={0} x={18 - WIDTH / 2} y={38} gap={10}>
          <Snug text="alliance_star_task_desc004" color="name" size={23} width={152} />
          <Stars ref={parts.StarNode} total={STARS} width={32} />
        </Line>
        <IconButton
          name="starInfo"
          icon="info"
          color="cream"
          scale={0.8}
          right={8}
          top={6}
          onClick={on(StarTaskStrip, 'OnAllianceStarTaskInfoClick')}
        />
        <Quiet ref={parts.LabStar} width={240} left={18} y={2} align="left" />
        <Body
          name="task"
          ref={parts.LabName}
          size={23}
          smallest={15}
          width={WIDTH - 176}
          height={44}
          left={18}
          y={-32}
          align="left"
        />
        {/* Beside the stars, which it pays for: the task below may have hardly begun. */}
        <ClaimButton
          name="btnReward"
          ref={parts.btnReward}
          text="101117"
          size="s"
          width={116}
          right={66}
          top={5}
          onClick={on(StarTaskStrip, 'onAllianceStarTaskRewardClick')}
        />
        <GoButton
          name="btnJumpTo"
          ref={parts.btnJumpTo}
          size="s"
          right={12}
          bottom={12}
          onClick={on(StarTaskStrip, 'onAllianceStarTaskJumpToClick')}
        />
        <Box
          name="DismissNode"
          ref={parts.AllianceDismissNode}
          right={12}
          bottom={10}
          width={170}
          height={60}
        >
          <Quiet text="alliance_star_task_desc001" size={17} width={170} y={20} />
          <Timer red={true} textRef={parts.AllianceDismissTime} y={-10} />
        </Box>
      </Inset>
    </Box>
  )
}
