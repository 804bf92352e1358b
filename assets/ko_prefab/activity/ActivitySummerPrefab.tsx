/*
 * Lays out a task page with a big reward on top and a list of tasks below. The page component gets
 * refs to the progress bar, its label, the chest picture and the glow, so it can change them
 * without searching the tree. Pressing the chest box calls getBigReward on that component. Task
 * rows come from a TargetPlate, which hands its parts to SummerTaskRow.
 */
import { Box, Inset, LongList, Name, Picture, Progress } from '#/assets/kit'
import { Banner, BELOW, Glow, InfoButton, Page, TargetPlate, WIDTH } from '#/assets/kit/activities'
import { Button, Label, Node, on, ProgressBar, prefab, ref, Sprite } from '@/engine'
import { ActivityBanner } from '@/features/activities'
import { ActivitySummerPrefab } from '@/features/activities/summer/ActivitySummerPrefab'
import { SummerTaskRow } from '@/features/activities/summer/SummerTaskRow'
import { EntryList } from '@/ui/lists'

export default prefab(() => {
  // The bar and its text are separate refs, though both are filled by the single Progress element
  // through ref and textRef.
  const [banner, list, bar, count] = [ref(ActivityBanner), ref(EntryList), ref(ProgressBar), ref(Label)]
  // The chest picture has no image named here, only a size; its Sprite ref goes to the page
  // component as bigReward.
  const [chest, glow] = [ref(Sprite), ref(Node)]
  // The reward panel is 104 high from BELOW.banner, and the list starts at BELOW.banner + 112,
  // which leaves a gap of 8. A taller panel needs the list moved down by the same amount.
  return (
    <Page name="ActivitySummerPrefab">
      <ActivitySummerPrefab
        banner={banner}
        list={list}
        progress={bar}
        progressLabel={count}
        bigReward={chest}
        glowNode={glow}
      />
      <Banner ref={banner}>
        <InfoButton onClick={on(ActivitySummerPrefab, 'openDetail')} />
      </Banner>
      <Inset width={WIDTH} height={104} top={BELOW.banner}>
        <Name text="summer_big_reward" width={400} left={22} y={22} align="left" />
        <Progress ref={bar} textRef={count} color="yellow" onPaper={true} width={400} left={20} y={-18} />
        <Box name="bigReward" width={104} height={104} right={14}>
          <Button clickEvents={[on(ActivitySummerPrefab, 'getBigReward')]} />
          <Glow ref={glow} />
          <Picture ref={chest} width={104} height={104} />
        </Box>
      </Inset>
      <LongList ref={list} width={WIDTH} top={BELOW.banner + 112} bottom={10} gap={8}>
        <TargetPlate row={parts => <SummerTaskRow {...parts} />} />
      </LongList>
    </Page>
  )
})
