/*
 * Builds a tip bubble with a talking head and a pointing hand, where a click on the bubble goes to
 * NpcTipItem.OnItemClick. The bubble starts inactive while the box that carries the component
 * stays active, so the component can switch it on through its ref.
 */
import { Box, Picture } from '#/assets/kit'
import { Hand } from '#/assets/kit/tutorial/hands'
import { figure, moves } from '#/assets/motion/figures'
import { Button, Node, on, picture, prefab, ref, Skeleton } from '@/engine'
import { NpcTipItem } from '@/features/tutorial/dialogs/NpcTipItem'

const adviser = figure(picture('story/head'), { chuchang: moves.cheer, zhaoshou: moves.talk })

export default prefab(() => {
  // The bubble is 116 wide on a box of 84, so it sticks out by 16 on each side.
  const [button, hand, head] = [ref(Node), ref(Node), ref(Skeleton)]
  return (
    // On top of the lower right column, whose middle is nearer to the edge than hers.
    <Box name="NpcTipItem" x={-28} width={84}>
      <NpcTipItem btnNode={button} handNode={hand} skeletonAni={head} />
      <Picture name="advice" ref={button} of="kit/bubble" width={116} height={116} active={false}>
        <Button clickEvents={[on(NpcTipItem, 'OnItemClick')]} />
        <Node name="adviser" y={-44} scale={0.92}>
          <Skeleton ref={head} skeletonData={adviser} />
        </Node>
        <Hand ref={hand} x={-20} y={-40} scale={0.6} />
      </Picture>
    </Box>
  )
})
