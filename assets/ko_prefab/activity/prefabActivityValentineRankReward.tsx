/*
 * Shows a two-tab list of prize rows, where the panel component gets the frame's parts plus the
 * list, and RosePrizeRow, sitting on the row itself, gets the title and the reward line.
 */
import { Line, LongList, Name, Picture } from '#/assets/kit'
import { RoseLists } from '#/assets/kit/eventGames/roses'
import { Label, Node, prefab, ref } from '@/engine'
import {
  ActivityValentineRankReward,
  RosePrizeRow,
} from '@/features/eventGames/roses/ActivityValentineRankReward'
import { EntryList } from '@/ui/lists'

export default prefab(() => {
  // title and rewards belong to the row pattern inside the list. The reward line is pinned by its
  // right end at x = 250, 23 units inside the row's edge at 273, so more rewards make it grow
  // leftwards, towards the title.
  const [list, title, rewards] = [ref(EntryList), ref(Label), ref(Node)]
  return (
    <RoseLists
      name="ActivityValentineRankRewardPanel"
      title="102289"
      panel={parts => <ActivityValentineRankReward {...parts} list={list} />}
      tabs={['activity_rose_3', 'activity_rose_4']}
    >
      <LongList ref={list} width={554} top={0} bottom={0}>
        <Picture name="band" of="kit/row" width={546} height={116}>
          <RosePrizeRow title={title} rewardLayout={rewards} />
          <Picture of="trophy" size={60} left={18} y={3} />
          <Name ref={title} size={27} width={310} left={92} y={3} align="left" />
          <Line ref={rewards} name="rewardLayout" anchorX={1} x={250} y={3} scale={0.86} />
        </Picture>
      </LongList>
    </RoseLists>
  )
})
