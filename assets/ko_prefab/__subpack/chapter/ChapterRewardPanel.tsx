/*
 * Builds the chapter reward screen: spinning rays, a trophy, a ribbon and a line for the rewards.
 * Two components share the root: one gets the reward line and item prefab, the other the veil and
 * the content box. A tap on the full-size button calls the close handler.
 */
import { Box, FILL, Line, Picture, Ribbon, Title, Veil } from '#/assets/kit'
import PropItem from '#/assets/ko_prefab/item/PropItem'
import { turn } from '#/assets/motion/clips'
import { Animation, Button, Node, on, prefab, ref } from '@/engine'
import { ChapterTaskRewardPanel } from '@/features/quests/chapters/ChapterTaskRewardPanel'
import { StackedWindow } from '@/ui/frame/StackedWindow'

export default prefab(() => {
  const [rewards, veil, shown] = [ref(Node), ref(Node), ref(Node)]
  // The veil and the close area stay outside the content box, so whatever StackedWindow does to
  // its parts does not touch them through their parent.
  return (
    <Box name="ChapterRewardPanel" {...FILL}>
      <ChapterTaskRewardPanel rewardNode={rewards} rewardCell={PropItem} />
      <StackedWindow isFeast={true} veil={veil} parts={[shown]} />
      <Veil ref={veil} />
      <Box ref={shown} {...FILL}>
        <Picture of="kit/rays" scale={2} y={170}>
          <Animation defaultClip={turn('rays', 24)} playOnLoad={true} />
        </Picture>
        <Picture of="trophy" size={190} y={190} />
        <Ribbon text="chapter_task006" brass={true} width={440} y={50} />
        <Line ref={rewards} gap={14} y={-80} />
        <Title text="quest_tap_on" size={24} width={500} y={-200} color="faint" />
      </Box>
      <Box name="close" {...FILL}>
        <Button pressedScale={1} clickEvents={[on(ChapterTaskRewardPanel, 'onClickcClose')]} />
      </Box>
    </Box>
  )
})
