/*
 * Shows one jointed figure that drives and shoots at the same time, and three still copies that
 * are scaled, mirrored or faded as a whole. A key starts the shot, and the skeleton's listener
 * reports its end, which is when the label counts it.
 */
import { Component, Label, Node, on, prefab, ref, Skeleton, SkeletonData, sineIn } from '@/engine'
import { Board, Row } from '../look/Board'
import { PLAIN } from '../look/colors'
import { key, tank } from '../look/pictures'
import { Key } from '../look/pieces'

/**
 * The two animations move different parts, drive the hull and key, shoot the turret and barrel, so
 * they can run together without a quarrel over a value. Drive ends at 0.2 with the values it has
 * at 0, so it repeats without a jump. A parent carries its children: the barrel goes back with the
 * turret and also by its own keys.
 */
const toyTank = new SkeletonData(
  {
    hull: { picture: tank.hull() },
    key: {
      parent: 'hull',
      x: -52,
      y: 30,
      angle: 20,
      anchorY: 0.1,
      scaleX: 0.7,
      scaleY: 0.7,
      picture: key(),
      z: -1,
    },
    turret: { parent: 'hull', y: 36, picture: tank.turret(), z: 1 },
    barrel: { parent: 'turret', x: 26, y: 0, anchorX: 0.1, picture: tank.barrel() },
  },
  {
    drive: {
      hull: { y: { 0: 0, 0.1: 3, 0.2: 0 }, angle: { 0: -1, 0.1: 1, 0.2: -1 } },
      key: { scaleX: { 0: 1, 0.1: 0.2, 0.2: 1 } },
    },
    shoot: {
      turret: { x: { 0: 0, 0.05: -10, 0.3: [0, sineIn] } },
      barrel: { x: { 0: 0, 0.05: -16, 0.3: 0 }, angle: { 0: 0, 0.2: 12, 0.6: 0 } },
    },
  },
)

class Commander extends Component {
  tank!: Skeleton
  board!: Label
  private shots = 0

  override onLoad() {
    this.tank.completeListener = name => {
      // The listener hears the name of what has ended; without this check the ends of other
      // animations would count as shots.
      if (name === 'shoot') this.board.text = `${++this.shots} shots`
    }
  }

  shoot() {
    // The shot has track 1 to itself, so the tank goes on driving.
    this.tank.setAnimation(1, 'shoot')
  }
}

export default prefab(() => {
  const figure = ref(Skeleton)
  const board = ref(Label)
  return (
    <Board title="Skeletons">
      <Row caption="Drives on one track, shoots on the other" height={280}>
        <Commander tank={figure} board={board} />
        <Node y={-20} scale={1.8}>
          <Skeleton ref={figure} skeletonData={toyTank} defaultAnimation="drive" />
        </Node>
      </Row>
      <Row caption="Told at the end of each" height={90}>
        <Key text="Shoot" x={-140} paint="red" clickEvents={[on(Commander, 'shoot')]} />
        <Node x={120} color={PLAIN}>
          <Label ref={board} text="0 shots" fontSize={32} />
        </Node>
      </Row>
      <Row caption="As a whole: smaller, mirrored, half seen" height={130}>
        <Node x={-180} scale={0.8}>
          <Skeleton skeletonData={toyTank} />
        </Node>
        <Node x={0} scale={0.8} scaleX={-0.8}>
          <Skeleton skeletonData={toyTank} />
        </Node>
        <Node x={180} scale={0.8} opacity={120}>
          <Skeleton skeletonData={toyTank} />
        </Node>
      </Row>
    </Board>
  )
})
