/*
 * Plays clips built from keyframes: a looping change of pictures that starts on load, and two
 * motions started by keys. A key passes the name of a clip to a small component, which hands it to
 * the Animation it was given.
 */
import { Animation, AnimationClip, backOut, Component, Node, on, prefab, ref, Sprite } from '@/engine'
import { Board, Row } from '../look/Board'
import { coin, key, shadow, star } from '../look/pictures'
import { Key, Picture } from '../look/pieces'

const flicker = AnimationClip.ofFrames('flicker', [coin(), star(), key()], 4, { loop: true })

/**
 * The outer keys are the names of the pictures under the animated node, so both must be renamed
 * together. The shade is smallest and faintest at 0.25, just when the star is highest; the star is
 * squashed to 0.8 on landing at 0.5.
 */
const hop = new AnimationClip('hop', {
  star: { y: { 0: 0, 0.25: 60, 0.5: 0 }, scaleY: { 0: 1, 0.1: 1.15, 0.45: 1, 0.5: 0.8, 0.6: 1 } },
  shade: { scale: { 0: 1, 0.25: 0.5, 0.5: 1 }, opacity: { 0: 120, 0.25: 40, 0.5: 120 } },
})

/**
 * Full opacity comes at 0.1, before the scale arrives at 0.22, so that the end of the growth can
 * be seen.
 */
const appear = new AnimationClip('appear', {
  '': { scale: { 0: 0, 0.22: [1, backOut] }, opacity: { 0: 0, 0.1: 255 } },
})

class Stage extends Component {
  actor!: Animation

  play(_event: unknown, clip: string) {
    this.actor.play(clip)
  }
}

export default prefab(() => {
  const actor = ref(Animation)
  return (
    <Board title="Clips">
      <Row caption="One picture after another" height={110}>
        <Node>
          <Sprite spriteFrame={coin()} />
          <Animation clips={[flicker]} playOnLoad={true} />
        </Node>
      </Row>
      <Row caption="A motion of a node and what lies in it" height={260}>
        <Stage actor={actor} />
        <Node y={10}>
          <Animation ref={actor} clips={[hop, appear]} />
          <Picture name="shade" frame={shadow()} y={-44} opacity={120} />
          <Picture name="star" frame={star()} />
        </Node>
        <Key text="Hop" x={-100} y={-100} clickEvents={[on(Stage, 'play', 'hop')]} />
        <Key text="Appear" x={100} y={-100} clickEvents={[on(Stage, 'play', 'appear')]} />
      </Row>
    </Board>
  )
})
