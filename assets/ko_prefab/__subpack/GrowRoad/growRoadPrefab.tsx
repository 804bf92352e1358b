/*
 * Lays out the grow road: one tab with the stages and their free and pass rewards, another with
 * the tasks that give score. GrowRoadPrefab holds the refs for the page as a whole and takes the
 * tab, pass and claim-all presses. Each stage or task row carries its own component, which gets
 * that row's refs and presses. Column headings and stage rows share FREE_X and PASS_X, so the
 * rewards stay below their headings.
 */
import {
  Body,
  Box,
  ClaimButton,
  CountBadge,
  FILL,
  GoButton,
  Line,
  LongList,
  Name,
  Picture,
  PriceButton,
  Progress,
  Snug,
  Tab,
  Tabs,
  Text,
  TextButton,
  Title,
  Value,
} from '#/assets/kit'
import { Thing } from '#/assets/kit/things'
import Cell from '#/assets/ko_prefab/item/PropItem'
import { Button, Label, Node, on, ProgressBar, prefab, type Ref, ref, Toggle } from '@/engine'
import { GrowRoadCellPrefab } from '@/features/growRoad/GrowRoadCellPrefab'
import { GrowRoadPrefab } from '@/features/growRoad/GrowRoadPrefab'
import { GrowRoadTaskRow } from '@/features/growRoad/GrowRoadTaskRow'
import { PropItem } from '@/ui/items'
import { EntryList } from '@/ui/lists'

/** The middles of a stage's two reward columns. */
const [FREE_X, PASS_X] = [-68, 152]
/** A stage's row without the room around it. */
const PLATE = { width: 544, height: 185 }

/**
 * This builder has to run after the module has loaded: Figure is a const declared further down and
 * can't be used before that line is reached. StageRow and TaskRow are function declarations and
 * have no such limit.
 */
export default prefab(() => {
  // Spread onto GrowRoadPrefab, so the keys must match its properties. roadTab is a ref to a
  // Toggle, which lets the component read or set the tab itself and not just its node.
  const parts = {
    roadTab: ref(Toggle),
    growNode: ref(Node),
    gettedLabel: ref(Label),
    nowScoreLabel: ref(Label),
    leftDaysLabel: ref(Label),
    exchangeNode: ref(Node),
    exchangePriceLabel: ref(Label),
    stageList: ref(EntryList),
    scoreNode: ref(Node),
    taskList: ref(EntryList),
    growRoadRedDot: ref(Node),
    scoreRedDot: ref(Node),
  }
  // The first tab starts on, which must agree with growNode starting visible and scoreNode hidden.
  // Both badges start switched off.
  const tabs = [
    <Tab name="normalNode" ref={parts.roadTab} text="grow_002" icon="flag" on={true}>
      <CountBadge ref={parts.growRoadRedDot} x={56} y={24} active={false} />
    </Tab>,
    <Tab name="superNode" text="grow_001" icon="tasks">
      <CountBadge ref={parts.scoreRedDot} x={56} y={24} active={false} />
    </Tab>,
  ]
  return (
    <Box name="growRoadPrefab" {...FILL}>
      <GrowRoadPrefab {...parts} />
      <Tabs {...FILL} tabs={tabs} onSelect={on(GrowRoadPrefab, 'onTabClick')}>
        <Box name="growNode" ref={parts.growNode} {...FILL}>
          <Picture name="head" of="offers/stage_2" top={14}>
            <Picture of="trophy" size={130} x={150} y={66} />
            <Text
              text="grow_004"
              size={23}
              smallest={16}
              left={26}
              top={22}
              width={300}
              height={104}
              align="left"
            />
            <Text
              text="grow_005"
              color="news"
              size={19}
              smallest={14}
              left={26}
              top={130}
              width={270}
              height={62}
              align="left"
            />
            <PriceButton
              name="buyPass"
              ref={parts.exchangeNode}
              text="grow_016"
              priceRef={parts.exchangePriceLabel}
              width={220}
              right={18}
              top={126}
              onClick={on(GrowRoadPrefab, 'exchangeClick')}
            />
            <Figure name="claimedCount" text="grow_006" value={parts.gettedLabel} x={-174} />
            <Figure name="score" text="grow_007" value={parts.nowScoreLabel} x={0} />
            <Figure name="daysLeft" text="grow_008" value={parts.leftDaysLabel} unit="grow_010" x={174} />
          </Picture>
          <Name text="grow_free" size={23} width={200} x={FREE_X} top={320} />
          <Name text="grow_with_pass" size={23} width={200} x={PASS_X} top={320} />
          <LongList name="stages" ref={parts.stageList} width={640} top={352} bottom={88} gap={0}>
            <StageRow />
          </LongList>
          <TextButton
            name="claimAll"
            text="grow_claim_all"
            width={300}
            bottom={16}
            onClick={on(GrowRoadPrefab, 'quickGetClick')}
          />
        </Box>
        <Box name="scoreNode" ref={parts.scoreNode} {...FILL} active={false}>
          <LongList name="tasks" ref={parts.taskList} width={552} top={14} bottom={8} gap={8}>
            <TaskRow />
          </LongList>
        </Box>
      </Tabs>
    </Box>
  )
})

/**
 * Input for one of the three numbers in the head picture. They stand at x -174, 0 and 174; with
 * captions 160 wide, that leaves 14 between neighbours.
 */
interface Counted {
  name: string
  /** Text ids. */
  text: string
  /**
   * Text id shown after the number. Just daysLeft passes one; without it the unit is left out and
   * the number stands alone on the line.
   */
  unit?: string
  value: Ref<Label>
  x: number
}

/**
 * Number and unit share a Line, so the unit follows the number instead of having a fixed place.
 * The value has no text here; it is reached through the ref.
 */
const Figure = ({ name, text, unit, value, x }: Counted): Node => (
  <Box name={name} x={x} y={-98}>
    <Title text={text} size={20} width={160} y={20} />
    <Line y={-14} gap={4}>
      <Snug name="value" ref={value} color="news" size={32} width={100} />
      {unit && <Snug text={unit} size={20} width={56} />}
    </Line>
  </Box>
)

/**
 * The row is 195 high around a plate of 185, which makes the space between stages, as the list's
 * own gap is 0. The row's own button keeps a pressed scale of 1, so choosing a stage doesn't
 * shrink it. Both plates have the same place and size, with the gold one later and so on top:
 * switching selected is what makes the difference visible.
 */
function StageRow(): Node {
  // free and paid are empty lines for reward items, and the PropItem prefab itself is handed over
  // beside them. The reward buttons, 180 wide, span -158 to 22 and 62 to 242, clear of the stage
  // name, which ends at -164. Moving a column means checking these edges and the lock, placed 88
  // right of PASS_X. The as const below keeps the button size a literal type.
  const [name, free, paid, lock] = [ref(Label), ref(Node), ref(Node), ref(Node)]
  const [selected, normal, freeKey, paidKey] = [ref(Node), ref(Node), ref(Button), ref(Button)]
  const key = { size: 's', width: 180, y: -54 } as const
  return (
    <Box name="stage" width={640} height={195}>
      <GrowRoadCellPrefab
        nameLabel={name}
        juniorLayoutNode={free}
        seniorLayoutNode={paid}
        propItemPrefabNode={Cell}
        selectBg={selected}
        normalBg={normal}
        juniorBtn={freeKey}
        seniorBtn={paidKey}
        lockNode={lock}
      />
      <Button clickEvents={[on(GrowRoadCellPrefab, 'choiceBgClick')]} pressedScale={1} />
      <Picture ref={normal} of="kit/row" {...PLATE} />
      <Picture ref={selected} of="kit/row_gold" {...PLATE} />
      <Picture of="medal" size={66} x={-214} y={24} />
      <Value ref={name} size={22} width={100} x={-214} y={-32} />
      <Line ref={free} x={FREE_X} y={30} scale={0.9} />
      <Line ref={paid} x={PASS_X} y={30} scale={0.9} />
      <TextButton
        name="juniorBtn"
        ref={freeKey}
        x={FREE_X}
        {...key}
        onClick={on(GrowRoadCellPrefab, 'normalClick')}
      />
      <TextButton
        name="seniorBtn"
        ref={paidKey}
        x={PASS_X}
        {...key}
        onClick={on(GrowRoadCellPrefab, 'superClick')}
      />
      <Picture ref={lock} of="lock" size={38} x={PASS_X + 88} y={-44} />
    </Box>
  )
}

/**
 * Go button, claim button and claimed text take the same place through side, so a task should show
 * one of them at a time. That column starts at 380 (544 less 14 and 150), and the title ends at
 * 372, which leaves 8 between them.
 */
function TaskRow(): Node {
  // The progress label isn't a separate element: it goes in as textRef of the bar, while the bar
  // itself is a ref to its ProgressBar, so text and fill are set separately.
  const [cell, title, progress, bar] = [ref(PropItem), ref(Label), ref(Label), ref(ProgressBar)]
  const [go, claim, claimed] = [ref(Node), ref(Node), ref(Node)]
  const side = { width: 150, right: 14, y: 3 }
  return (
    <Picture name="task" of="kit/row" width={544} height={112}>
      <GrowRoadTaskRow
        scoreCell={cell}
        titleLabel={title}
        progressLabel={progress}
        progressBar={bar}
        unfinishBtn={go}
        getRewardBtn={claim}
        finishBtn={claimed}
      />
      <Thing ref={cell} width={82} left={14} y={3} />
      <Body
        ref={title}
        color="name"
        size={23}
        smallest={16}
        left={108}
        width={264}
        height={48}
        y={22}
        align="left"
      />
      <Progress ref={bar} textRef={progress} size="m" onPaper={true} left={108} width={256} y={-20} />
      <GoButton
        name="unfinishBtn"
        ref={go}
        text="grow_015"
        {...side}
        onClick={on(GrowRoadTaskRow, 'goClick')}
      />
      <ClaimButton
        name="getRewardBtn"
        ref={claim}
        text="grow_011"
        {...side}
        onClick={on(GrowRoadTaskRow, 'getScoreClick')}
      />
      <Value ref={claimed} text="grow_013" color="good" {...side} />
    </Picture>
  )
}
