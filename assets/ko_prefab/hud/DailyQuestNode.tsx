/*
 * Builds the daily quest button with its progress chip and red point, and wraps it in a box that
 * carries the component.
 */
import { Box, Chip, RedPoint } from '#/assets/kit'
import { Feature } from '#/assets/kit/hud'
import { Label, Node, on, prefab, ref } from '@/engine'
import { DailyQuestNodeComponent } from '@/features/quests/hud/DailyQuestNodeComponent'

export default prefab(() => {
  const [count, red] = [ref(Label), ref(Node)]
  // Built ahead of the tree because the box around it takes its width and height from the finished
  // button.
  const button: Node = (
    <Feature
      name="dailyQuests"
      icon="tasks"
      text="102384"
      onClick={on(DailyQuestNodeComponent, 'showDailyQuest')}
    >
      <Chip textRef={count} y={-8} scale={0.8} />
      <RedPoint ref={red} x={28} y={38} />
    </Feature>
  )
  return (
    <Box width={button.width} height={button.height}>
      <DailyQuestNodeComponent finishedLabel={count} redNode={red} />
      {button}
    </Box>
  )
})
