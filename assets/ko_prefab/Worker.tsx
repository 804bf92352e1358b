/*
 * Builds the island worker: a shadow, one walking figure for each direction, a start scene with a
 * man behind a tank, a help bubble, a key button and an empty guide node. The Worker component on
 * the root receives these nodes by ref, apart from the shadow. Start scene, bubble and button
 * begin switched off, so at first the shadow and a single standing figure show.
 */
import { Box, Bubble, IconButton, Picture } from '#/assets/kit'
import { ring } from '#/assets/motion/clips'
import { GameDefine } from '@/core/const'
import { Animation, AnimationClip, Node, on, picture, prefab, ref, SizeMode, Sprite } from '@/engine'
import { Worker } from '@/features/home/worker/Worker'

/**
 * Its values go straight into picture paths, clip names and node names, so a changed spelling
 * changes what is looked up.
 */
type Direction = GameDefine.WorkerDir

/** The pictures end at the lower corner of a cell, whose middle is where he stands. */
const FEET = 49 / 141
/** Above the middle of the island's first land, for a player without a collector. */
const START = { x: 1564, y: -1250 }

const pose = (name: string, direction: Direction) => picture(`home/worker_${name}_${direction}`)
/**
 * One looping clip whose frames share a direction. For leftUp the walk below runs
 * home/worker_stand_leftUp, step_1, stand, step_2, so he passes through the standing pose between
 * two steps.
 */
const round = (name: string, direction: Direction, poses: string[], rate: number) =>
  AnimationClip.ofFrames(
    name,
    poses.map(one => pose(one, direction)),
    rate,
    { loop: true },
  )

/** Walks to the right have the names of those to the left. */
const walkOf = (direction: Direction) =>
  `move${(direction[0]!.toUpperCase() + direction.slice(1)).replace('Right', 'Left')}`

/**
 * Anchored at FEET, so the node's position is where he stands, not the picture's middle. Poses
 * must share one size, or he would shift between frames.
 */
const Figure = ({ direction }: { direction: Direction }) => (
  <Node name={direction} anchorY={FEET}>
    <Sprite spriteFrame={pose('stand', direction)} sizeMode={SizeMode.Raw} trim={false} />
    <Animation clips={[round(walkOf(direction), direction, ['stand', 'step_1', 'stand', 'step_2'], 8)]} />
  </Node>
)

/** He climbs out from behind the tank that has held him. */
const climbOut = new AnimationClip('peopleMove', {
  '': { x: { 0: -10, 0.9: 0 }, y: { 0: 50, 0.25: 78, 0.9: 0 } },
})

export default prefab(() => {
  // The man in the start scene stands at x -10, y 50, exactly where the climbOut clip begins, so
  // he doesn't jump when it plays. The tank's bottom at y -49 is level with the lower edge of a
  // figure 141 high.
  const [figures, button, start, help, target] = [ref(Node), ref(Node), ref(Node), ref(Node), ref(Node)]
  return (
    <Node name="Worker" {...START}>
      <Worker BaseNode={figures} StartBtn={button} StartNode={start} HelpNode={help} GuideNode={target} />
      <Node name="shadow" anchorY={FEET}>
        <Sprite spriteFrame={picture('home/worker_shadow')} sizeMode={SizeMode.Raw} trim={false} />
      </Node>
      <Node ref={figures} name="figures">
        {Object.values(GameDefine.WorkerDir).map(direction => (
          <Node name={direction} active={direction === 'leftUp'}>
            <Figure direction={direction} />
          </Node>
        ))}
      </Node>
      <Node ref={start} name="start" active={false}>
        <Node name="people" x={-10} y={50} anchorY={FEET}>
          <Sprite spriteFrame={pose('stand', 'down')} sizeMode={SizeMode.Raw} trim={false} />
          <Animation clips={[climbOut]} />
        </Node>
        <Picture of="image/building/obstacle_tank" name="tank" anchorY={0} y={-49} />
      </Node>
      <Node ref={help} name="help" x={40} y={190} active={false}>
        <Animation clips={[ring('peopleHelp')]} />
        <Bubble text="102491" tail="down" width={150} />
      </Node>
      <Box ref={button} name="btn" y={-60} active={false}>
        <IconButton icon="key" color="green" size="l" onClick={on(Worker, 'OnGameStartClick')} />
      </Box>
      <Node ref={target} name="guide" y={-60} />
    </Node>
  )
})
