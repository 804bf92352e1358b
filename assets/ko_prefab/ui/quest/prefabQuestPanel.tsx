/*
 * Builds the quest dialog with two tabs. QuestComponent gets the toggles and the two pages; the
 * main page is a single list, while the daily page adds a progress bar with four chests, a count
 * of refreshes and a time. Each page has its own component and its own list with a QuestCell as
 * template.
 */
import {
  Box,
  Dialog,
  FILL,
  Inset,
  Line,
  LongList,
  Name,
  Picture,
  Progress,
  Segment,
  Segments,
  Snug,
  Value,
} from '#/assets/kit'
import { QuestCell } from '#/assets/kit/quests/QuestCell'
import { pulse } from '#/assets/motion/clips'
import {
  Animation,
  Button,
  Label,
  Node,
  on,
  ProgressBar,
  prefab,
  type Ref,
  ref,
  Sprite,
  Toggle,
} from '@/engine'
import { DailyQuestBoxCellComponent } from '@/features/quests/daily/DailyQuestBoxCellComponent'
import { DailyQuestComponent } from '@/features/quests/daily/DailyQuestComponent'
import { DailyQuestProgressCellComponent } from '@/features/quests/daily/DailyQuestProgressCellComponent'
import { MainQuestComponent } from '@/features/quests/panel/MainQuestComponent'
import { QuestComponent } from '@/features/quests/panel/QuestComponent'
import { EntryList } from '@/ui/lists'

/**
 * Left end and length of the daily progress bar, measured from the middle of its panel. The bar
 * and the chests both use it, so they move together. The bar's centre falls at -246 + 456 / 2 =
 * -18 and its right end at 210.
 */
const BAR = { left: -246, width: 456 }

export default prefab(() => {
  // The main tab starts switched on, yet both pages start inactive, so neither is seen until one
  // is activated through these refs.
  const [mainTab, dailyTab, main, daily, list] = [
    ref(Toggle),
    ref(Toggle),
    ref(Node),
    ref(Node),
    ref(EntryList),
  ]
  return (
    <Dialog name="prefabQuestPanel" title="102384" icon="tasks" width={600} height={950}>
      <QuestComponent
        mainQuestToggle={mainTab}
        dailyQuestToggle={dailyTab}
        mainNode={main}
        dailyNode={daily}
      />
      <Segments top={18} width={534}>
        <Segment
          name="mainTab"
          ref={mainTab}
          text="daily_task001"
          on={true}
          onSelect={on(QuestComponent, 'mainQuestToggleEvent')}
        />
        <Segment
          name="dailyTab"
          ref={dailyTab}
          text="daily_task002"
          onSelect={on(QuestComponent, 'dailyQuestToggleEvent')}
        />
      </Segments>
      <Box name="M" ref={main} {...FILL} top={78} active={false}>
        <MainQuestComponent list={list} />
        <LongList ref={list} width={542} top={0} bottom={12} gap={8} empty="quests_none" emptyIcon="tasks">
          <QuestCell />
        </LongList>
      </Box>
      <DailyTab at={daily} />
    </Dialog>
  )
})

/**
 * Lays out the daily page. The caller's ref comes in as an ordinary prop and is put on the outer
 * Box, so QuestComponent can switch the whole page with it. The list begins at 158, 8 below the
 * 150 high progress panel, and its bottom margin of 48 clears the two text lines, which reach up
 * to 12 + 30 = 42.
 */
function DailyTab({ at }: { at: Ref<Node> }): Node {
  const [list, refreshes, time, finished, bar] = [
    ref(EntryList),
    ref(Label),
    ref(Label),
    ref(Label),
    ref(ProgressBar),
  ]
  // One ref for each chest, from left to right. The same array goes to the progress component and
  // is mapped to the chests, so index 0 is chest number 1. A different number of chests also needs
  // the divisor 4 in Chest changed.
  const boxes = [1, 2, 3, 4].map(() => ref(DailyQuestBoxCellComponent))
  // Common look of the four small texts at the bottom of the page.
  const note = { size: 20, color: 'plain' } as const
  return (
    <Box name="D" ref={at} {...FILL} top={78} active={false}>
      <DailyQuestComponent list={list} refreshLabel={refreshes} timeLabel={time} />
      <Inset name="progress" top={0} width={534} height={150}>
        <DailyQuestProgressCellComponent boxes={boxes} bar={bar} finishedLabel={finished} />
        <Name text="daily_task003" size={22} x={-246} y={50} width={300} align="left" />
        <Value ref={finished} size={22} x={246} y={50} width={120} align="right" />
        <Progress ref={bar} size="m" onPaper={true} width={BAR.width} x={BAR.left + BAR.width / 2} y={-10} />
        {boxes.map((box, i) => (
          <Chest at={box} number={i + 1} />
        ))}
      </Inset>
      <LongList ref={list} width={542} top={158} bottom={48} gap={8} empty="quests_none" emptyIcon="tasks">
        <QuestCell />
      </LongList>
      <Line left={20} bottom={12} height={30} gap={6}>
        <Snug text="daily_task005" width={220} {...note} />
        <Snug name="freeRefreshes" ref={refreshes} width={40} {...note} />
      </Line>
      <Line right={20} bottom={12} height={30} gap={8}>
        <Snug text="100288" width={130} {...note} />
        <Snug ref={time} width={110} {...note} />
      </Line>
    </Box>
  )
}

/**
 * Places a chest at its quarter of the bar: number 1 at -246 + 114 = -132, 2 at -18, 3 at 96 and 4
 * at 210, the bar's right end. The ref is typed as the cell component but set on the Box, so that
 * component has to stay directly on this Box.
 */
function Chest({ at, number }: { at: Ref<DailyQuestBoxCellComponent>; number: number }): Node {
  // Handed to the chest's own component, so each chest changes its picture, count and glow apart
  // from the others.
  const [picture, count, glow] = [ref(Sprite), ref(Label), ref(Node)]
  // The Button belongs to the Box, so the tap area is the 84 wide square and not the 150 wide
  // glow.
  return (
    <Box name={`box${number}`} ref={at} x={BAR.left + (BAR.width * number) / 4} y={-6} width={84} height={84}>
      <DailyQuestBoxCellComponent picture={picture} countLabel={count} glowNode={glow} />
      <Button clickEvents={[on(DailyQuestBoxCellComponent, 'boxBtnClick')]} />
      <Picture ref={glow} of="kit/rays" size={150}>
        <Animation defaultClip={pulse('glow')} playOnLoad={true} />
      </Picture>
      <Picture ref={picture} width={80} height={80} />
      <Value ref={count} size={20} width={60} y={-50} />
    </Box>
  )
}
