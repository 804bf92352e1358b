/*
 * Builds the king task page: a banner, a chest with progress, five day segments, three type
 * segments and the task list. ActivityKingTask gets the list, the chest and the arrays of toggles,
 * badges and locks, while a click on the chest goes straight to KingChest. Day and type clicks
 * pass the page number as a string, counted from 1.
 */
import {
  Box,
  CountBadge,
  Inset,
  LongList,
  Name,
  Picture,
  Progress,
  Quiet,
  Segment,
  Segments,
  Title,
  Value,
} from '#/assets/kit'
import { Banner, BELOW, Glow, InfoButton, Page, TargetPlate, WIDTH } from '#/assets/kit/activities'
import { ring } from '#/assets/motion/clips'
import { Animation, Button, Label, Node, on, ProgressBar, prefab, type Ref, ref, Toggle } from '@/engine'
import { ActivityBanner } from '@/features/activities'
import { ActivityKingTask } from '@/features/activities/king/ActivityKingTask'
import { ActivityKingTaskItem } from '@/features/activities/king/ActivityKingTaskItem'
import { KingChest } from '@/features/activities/king/KingChest'
import { EntryList } from '@/ui/lists'

/**
 * Bundles the refs of one segment so that its toggle, badge and lock stay together. The page
 * counts from 1 but the arrays from 0: page '1' is the first entry of DayToggles.
 */
const pages = (count: number) =>
  Array.from({ length: count }, (_, i) => ({
    page: String(i + 1),
    toggle: ref(Toggle),
    badge: ref(Node),
    lock: ref(Node),
  }))

export default prefab(() => {
  const [banner, list, chest] = [ref(ActivityBanner), ref(EntryList), ref(KingChest)]
  // These counts set the number of segments as well as the length of the arrays handed to
  // ActivityKingTask. In both groups page '1' starts on. A day's badge and lock sit in the same
  // corner, so they are meant to show one at a time.
  const [days, types] = [pages(5), pages(3)]
  // The rows are placed by fixed offsets: the chest is 114 high, so the days at 128 leave 14 below
  // it. A taller chest means moving the days, types and list too.
  return (
    <Page name="ActivityKingTask">
      <ActivityKingTask
        banner={banner}
        list={list}
        chest={chest}
        DayToggles={days.map(({ toggle }) => toggle)}
        dayLocks={days.map(({ lock }) => lock)}
        dayRedPoints={days.map(({ badge }) => badge)}
        TypeToggles={types.map(({ toggle }) => toggle)}
        typeRedPoints={types.map(({ badge }) => badge)}
      />
      <Banner ref={banner} periodLines={2}>
        <InfoButton onClick={on(ActivityKingTask, 'onInfoClick')} />
      </Banner>
      <Chest ref={chest} />
      <Segments width={WIDTH} top={BELOW.banner + 128}>
        {days.map(({ page, toggle, badge, lock }) => (
          <Segment
            name={`day${page}`}
            ref={toggle}
            on={page === '1'}
            onSelect={on(ActivityKingTask, 'onDayToggleClick', page)}
          >
            <CountBadge ref={badge} top={-14} right={0} />
            <Picture ref={lock} of="lock" size={32} top={-14} right={0} />
          </Segment>
        ))}
      </Segments>
      <Segments width={WIDTH - 60} top={BELOW.banner + 192}>
        {types.map(({ page, toggle, badge }) => (
          <Segment
            name={`type${page}`}
            ref={toggle}
            on={page === '1'}
            onSelect={on(ActivityKingTask, 'onTypeToggleClick', page)}
          >
            <CountBadge ref={badge} top={-12} right={0} />
          </Segment>
        ))}
      </Segments>
      <LongList ref={list} width={WIDTH} top={BELOW.banner + 250} bottom={10} gap={8}>
        <TargetPlate caption="102572" row={parts => <ActivityKingTaskItem {...parts} />} />
      </LongList>
    </Page>
  )
})

/**
 * Takes its ref as a prop and sets it on the inset that holds KingChest, which is how the page's
 * chest ref gets filled.
 */
function Chest({ ref: chest }: { ref: Ref<KingChest> }): Node {
  // The keys are KingChest's property names. RewardBox is an Animation ref set on the picture,
  // whose Animation child supplies the clip.
  const parts = {
    ActivityProgress: ref(ProgressBar),
    LabRewardNum: ref(Label),
    LabBoxNum: ref(Label),
    LabRewardTime: ref(Label),
    ReceiveEnableNode: ref(Node),
    RewardEffectNode: ref(Node),
    RewardBox: ref(Animation),
  }
  // Shared by the title, the time text and the ready text. The last two also have the same y of
  // -34, so only one of them should be visible.
  const words = { width: 400, left: 22, align: 'left' } as const
  return (
    <Inset ref={chest} width={WIDTH} height={114} top={BELOW.banner}>
      <KingChest {...parts} />
      <Name text="new_king_receive_number" size={23} {...words} y={34} />
      <Progress
        ref={parts.ActivityProgress}
        textRef={parts.LabRewardNum}
        color="violet"
        onPaper={true}
        width={400}
        left={20}
      />
      <Quiet ref={parts.LabRewardTime} {...words} y={-34} />
      <Value
        ref={parts.ReceiveEnableNode}
        text="new_king_receive"
        color="good"
        size={21}
        {...words}
        y={-34}
      />
      <Box name="chest" width={104} height={104} right={14}>
        <Button clickEvents={[on(KingChest, 'onReceiveBoxRewardClick')]} />
        <Glow ref={parts.RewardEffectNode} />
        <Picture ref={parts.RewardBox} of="image/box/box_3_1" size={104}>
          <Animation clips={[ring('ui_king_task_reward')]} />
        </Picture>
        <Title ref={parts.LabBoxNum} size={26} width={80} right={0} bottom={0} align="right" />
      </Box>
    </Inset>
  )
}
