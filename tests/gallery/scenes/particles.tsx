/*
 * Shows three uses of particles: systems that play by themselves, a burst that waits for a key,
 * and a trail behind a moving star. The key reaches the burst through a ref, and the trail needs
 * nothing but the motion of the node it shares with the star.
 */
import { Color, Component, MotionTrail, Node, on, ParticleSpace, ParticleSystem, prefab, ref } from '@/engine'
import { Board, Row } from '../look/Board'
import { coin, groove, star } from '../look/pictures'
import { Key, Picture, Plate } from '../look/pieces'

const sparks = {
  total: 60,
  life: [0.8, 0.3],
  angle: [90, 25],
  speed: [190, 60],
  gravityY: -260,
  startSize: [44, 10],
  startColor: Color.fromHex('ffe07a'),
  endColor: Color.fromHex('f0502f00'),
  additive: true,
} as const

/**
 * The numbers belong together: a rate of 240 over a duration of 0.1 makes 24, just the total.
 * Change one and the others need another look.
 */
const burst = {
  duration: 0.1,
  total: 24,
  rate: 240,
  life: [1, 0.2],
  angle: [0, 180],
  speed: [180, 80],
  gravityY: -200,
  spin: [0, 300],
  startSize: [40, 8],
  endSize: 16,
} as const

/** Circles around where it began. */
class Flight extends Component {
  private time = 0

  override update(dt: number) {
    this.time += dt
    // The position is set outright, not added to, so the path lies around the parent's origin. The
    // height swings twice while x swings once, which draws a figure of eight, 400 wide and 100
    // high, in about 2.1 seconds.
    this.node.setPosition(Math.cos(this.time * 3) * 200, Math.sin(this.time * 6) * 50)
  }
}

class Fireworks extends Component {
  coins!: ParticleSystem

  fire() {
    // The system has playOnLoad off, so this call gives the first burst as well as the later ones.
    this.coins.restart()
  }
}

export default prefab(() => {
  const coins = ref(ParticleSystem)
  return (
    <Board title="Particles">
      <Row caption="Light on a dark ground; rings around a star" height={190}>
        <Plate frame={groove()} width={550} height={190}>
          <Node x={-150} y={-60}>
            <ParticleSystem settings={sparks} />
          </Node>
          <Picture frame={star()} x={150} />
          <Node x={150}>
            <ParticleSystem
              settings={{
                total: 30,
                life: 1.5,
                angle: [0, 180],
                orbit: { startRadius: 30, endRadius: 80, degreesPerSecond: 160 },
                space: ParticleSpace.Node,
                startSize: 30,
              }}
            />
          </Node>
        </Plate>
      </Row>
      <Row caption="Once, when asked" height={220}>
        <Fireworks coins={coins} />
        <Node y={40}>
          <ParticleSystem ref={coins} spriteFrame={coin()} settings={burst} playOnLoad={false} />
        </Node>
        <Key text="Coins!" y={-76} clickEvents={[on(Fireworks, 'fire')]} />
      </Row>
      <Row caption="A trail" height={190}>
        <Plate frame={groove()} width={550} height={190}>
          <Node>
            <MotionTrail width={34} fadeTime={0.6} color={Color.fromHex('ffce52')} />
            <Flight />
            <Picture frame={star()} />
          </Node>
        </Plate>
      </Row>
    </Board>
  )
})
