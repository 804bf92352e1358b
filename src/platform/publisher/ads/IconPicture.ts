/*
 * Downloads an icon's pictures and shows them on a node as a still, a shaking picture or a looping
 * frame animation. `show` first stops what the previous icon left running, then loads, and the old
 * picture stays visible until the new one arrives.
 */
import {
  Animation,
  AnimationClip,
  delay,
  download,
  type Node,
  repeat,
  repeatForever,
  rotateBy,
  runAction,
  Sprite,
  SpriteFrame,
  sequence,
  stopAllActions,
  type Texture,
} from '@/engine'
import { AnimType, type Icon } from './icons'

const CLIP = 'anim_frame'
const USUAL_FRAME_RATE = 10

/**
 * The turns of one round add up to zero, -20 + 2 * (40 - 40) + 20, so the picture doesn't drift
 * however long it repeats.
 */
const shake = () =>
  repeatForever(
    sequence(
      rotateBy(0.06, -20),
      repeat(2, sequence(rotateBy(0.12, 40), rotateBy(0.12, -40))),
      rotateBy(0.06, 20),
      delay(1),
    ),
  )

/** Shows an icon's pictures on a node, and gives its button their size. */
export class IconPicture {
  /** Counts the icons shown: pictures of an earlier one come too late. */
  private turn = 0

  constructor(
    private readonly node: Node,
    private readonly button: Node,
  ) {}

  show({ icon_type, icon_url = [], time_interval }: Icon): void {
    const [type, turn, frameTime] = [Number(icon_type), ++this.turn, Number(time_interval)]
    this.rest()
    // A numeric enum also has its numbers as keys, so 1 to 3 pass, while 4 or NaN leaves the old
    // picture standing still.
    if (!(type in AnimType)) return
    loadFrames(type === AnimType.FRAME ? icon_url : icon_url.slice(0, 1), frames => {
      if (turn !== this.turn || !frames[0]) return
      this.put(frames[0])
      // 50 milliseconds a frame give 1000 / 50 = 20 frames a second. A missing interval becomes
      // NaN, fails the comparison and gets the usual rate.
      if (type === AnimType.FRAME) this.play(frames, frameTime > 0 ? 1000 / frameTime : USUAL_FRAME_RATE)
      if (type !== AnimType.SHAKE) return
      this.node.setAnchor(0.5)
      runAction(this.node, shake())
    })
  }

  private rest() {
    stopAllActions(this.node)
    this.node.getComponent(Animation)?.destroy()
    // A shake that is stopped midway would otherwise leave the node tilted.
    this.node.angle = 0
  }

  private put(frame: SpriteFrame) {
    this.node.getComponent(Sprite)!.spriteFrame = frame
    const { width, height } = frame.size
    if (width && height) for (const node of [this.node, this.button]) node.setSize(width, height)
  }

  private play(frames: SpriteFrame[], frameRate: number) {
    const animation = this.node.addComponent(Animation)
    animation.addClip(new AnimationClip(CLIP, { '': { frames, frameRate } }, { loop: true }))
    animation.play(CLIP)
  }
}

/** Brings the pictures that load, in their order. */
function loadFrames(urls: string[], done: (frames: SpriteFrame[]) => void) {
  // Each picture goes to the place of its address, whatever order the downloads end in. Failed
  // ones leave gaps that are filtered out at the end. Without addresses `done` is never called.
  const frames: (SpriteFrame | undefined)[] = []
  let missing = urls.length
  for (const [place, url] of urls.entries())
    download<Texture>(url, (error, texture) => {
      if (texture) frames[place] = new SpriteFrame(url, texture)
      else console.log(`Error url [${url}]: ${error}`)
      if (--missing === 0) done(frames.filter(frame => frame !== undefined))
    })
}
