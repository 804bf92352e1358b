/*
 * Builds the loading screen: a bar with a tank above it, a status line, the version and two
 * notices. LoadingComponent gets refs to the moving and changing parts and drives them from there.
 * The notices start inactive, and Words writes their text only once they are shown.
 */
import { LoadingComponent } from '@/boot/loading/LoadingComponent'
import { GameTools } from '@/core/tools'
import {
  Color,
  Component,
  Label,
  Layout,
  Node,
  Overflow,
  ProgressBar,
  picture,
  prefab,
  type Ref,
  ref,
  Sprite,
  SpriteType,
  Widget,
} from '@/engine'
import { PlatformCommon } from '@/platform'

/**
 * Used for the full length of the bar, for the width of the mask and, halved to -258, for the left
 * end of both, so they stay aligned.
 */
const LENGTH = 516
const QUIET = Color.fromHex('d5e2ff')

const ADVICE = '玩一会儿，休息一会儿，看看远处。合理安排时间，享受健康生活。'

/** Writes when it shows: for words that nobody reads, no font is loaded. */
class Words extends Component {
  label!: Label
  text = ''

  /**
   * Putting the text straight on the Label would need the font even while the notice is hidden.
   */
  override onLoad() {
    this.label.text = this.text
  }
}

/** On a pad the sill shrinks with the picture behind it, or it would hide the heroes' faces. */
class Sill extends Component {
  override onLoad() {
    if (!PlatformCommon.isPad()) return
    this.node.scale = GameTools.getPadRatio()
    // Makes up for the scale, which must be set first: at a ratio of 0.8 a width of 640 becomes
    // 800, and 800 × 0.8 covers 640 again.
    this.node.width /= this.node.scale
  }
}

/**
 * Shares its name with the function below, which TypeScript allows because types and values are
 * kept apart.
 */
interface Notice {
  ref: Ref<Node>
  name: string
  x?: number
  y: number
  width: number
  text: string
}

/**
 * Takes text out of the props, since it belongs to Words; the rest, the ref included, goes to the
 * node. The label may shrink from 17 down to 12 to fit the given width.
 */
const Notice = ({ text, ...node }: Notice): Node => {
  const label = ref(Label)
  return (
    <Node {...node} active={false} height={24} color={QUIET}>
      <Words label={label} text={text} />
      <Label
        ref={label}
        fontSize={17}
        overflow={Overflow.Fit}
        minFontSize={12}
        fontFamily="body"
        outline={0}
      />
    </Node>
  )
}

/** The tank drives along the bar as the game loads. */
export default prefab(() => {
  // The tank stands at x 0 inside mask, and as mask is anchored left, that is the left end of the
  // bar.
  const [bottom, health, licence, mask] = [ref(Node), ref(Node), ref(Node), ref(Node)]
  const [percent, version, status] = [ref(Label), ref(Label), ref(Label)]
  const bar = ref(ProgressBar)
  // Starts with a width of 0 and a left anchor, so it grows to the right from the start of the
  // groove.
  const filling = ref(Sprite)
  return (
    <Node name="Loading">
      <Widget left={0} right={0} top={0} bottom={0} />
      <LoadingComponent
        progressBar={bar}
        progressLabel={percent}
        versionLabel={version}
        healthNode={health}
        pubNode={licence}
        bottomNode={bottom}
        loadingText={status}
        mask={mask}
      />
      <Node width={640} height={216} anchorY={0}>
        <Widget bottom={0} />
        <Sill />
        <Sprite spriteFrame={picture('title/sill')} type={SpriteType.Sliced} />
        <Node ref={bottom} name="bottom" y={128}>
          <Node>
            <Sprite spriteFrame={picture('title/groove')} />
            <ProgressBar ref={bar} bar={filling} totalLength={LENGTH} />
          </Node>
          <Node x={-LENGTH / 2} anchorX={0} width={0} height={26}>
            <Sprite ref={filling} spriteFrame={picture('title/filling')} type={SpriteType.Sliced} />
          </Node>
          <Node ref={mask} name="mask" x={-LENGTH / 2} width={LENGTH} anchorX={0}>
            <Node name="tank" y={20}>
              <Sprite spriteFrame={picture('title/tank')} />
            </Node>
          </Node>
          <Node y={-48} height={34}>
            <Layout spacingX={12} fitWidth />
            <Node>
              <Label ref={status} text="…" fontSize={26} />
            </Node>
            <Node>
              <Label ref={percent} text="0%" fontSize={26} />
            </Node>
          </Node>
        </Node>
        <Node x={300} y={18} anchorX={1} color={QUIET}>
          <Label ref={version} fontSize={16} fontFamily="body" outline={0} />
        </Node>
        <Notice ref={health} name="health" y={44} width={600} text={ADVICE} />
        <Notice ref={licence} name="licence" x={-200} y={18} width={200} text="本游戏适合8岁以上玩家" />
      </Node>
    </Node>
  )
})
