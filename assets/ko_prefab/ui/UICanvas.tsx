import { HeroBanner, NewsBar } from '#/assets/kit/notices'
import { turn } from '#/assets/motion/clips'
import { cloudCurtain } from '#/assets/motion/clouds'
import { LoginFlow } from '@/boot/login/LoginFlow'
import { SceneManager, SceneSwitchAnim } from '@/boot/scenes'
import { GlobalClock } from '@/core/clock'
import {
  Animation,
  BlockInput,
  Label,
  Layout,
  Node,
  picture,
  prefab,
  type Ref,
  ref,
  Skeleton,
  Sprite,
  SpriteType,
  Widget,
} from '@/engine'
import { UIManager } from '@/ui'
import { CommonTips } from '@/ui/messages/CommonTips'

interface LayerProps {
  ref?: Ref<Node>
  name: string
  active?: boolean
  opacity?: number
  children?: unknown
}

/** As large as the screen, with its zero point in the middle. */
const Layer = ({ children, ...node }: LayerProps): Node => (
  <Node {...node}>
    <Widget left={0} right={0} top={0} bottom={0} />
    {children}
  </Node>
)

/** A template: the first toast copies it to the top layer. */
const Tips = ({ name, ref: root }: { name: string; ref: Ref<Node> }): Node => {
  const item = ref(Node)
  return (
    <Node ref={root} name={name} active={false} y={120} width={640}>
      <CommonTips item={item} />
      <Node ref={item} name="Tips" active={false} height={56}>
        <Sprite spriteFrame={picture('kit/toast')} type={SpriteType.Sliced} />
        <Layout paddingLeft={36} paddingRight={36} paddingTop={10} paddingBottom={10} fitWidth fitHeight />
        <Node name="Label">
          <Label fontSize={25} maxWidth={500} />
        </Node>
      </Node>
    </Node>
  )
}

/** Stands above every scene and outlives it: panels, toasts, the login, and the clouds between two scenes. */
export default prefab(() => {
  const layers = Array.from({ length: 6 }, () => ref(Node))
  const [ui, battle, pop, fly, tips, top] = layers as [
    Ref<Node>,
    Ref<Node>,
    Ref<Node>,
    Ref<Node>,
    Ref<Node>,
    Ref<Node>,
  ]
  const [mask, wait, waitMask, toast, scrollTip, notice, heroNotice, cover] = Array.from({ length: 8 }, () =>
    ref(Node),
  ) as [Ref<Node>, Ref<Node>, Ref<Node>, Ref<Node>, Ref<Node>, Ref<Node>, Ref<Node>, Ref<Node>]
  const clouds = ref(Skeleton)
  return (
    <Node name="UICanvas">
      <Widget left={0} right={0} top={0} bottom={0} />
      <UIManager
        uiLayer={ui}
        battleLayer={battle}
        popLayer={pop}
        flyLayer={fly}
        tipsLayer={tips}
        topLayer={top}
        maskNode={mask}
        tipsNode={toast}
        scrollTipsNode={scrollTip}
        waiteNode={wait}
        waitMask={waitMask}
        noticeNode={notice}
        heroNoticeNode={heroNotice}
      />
      <SceneSwitchAnim cloudAnimation={clouds} mask={cover} />
      <SceneManager />
      <GlobalClock />
      <LoginFlow />
      <Layer ref={ui} name="uiLayer" />
      <Layer ref={battle} name="battleLayer" />
      <Layer ref={pop} name="popLayer" />
      <Layer ref={fly} name="flyLayer" />
      <Layer ref={tips} name="tipsLayer" />
      <Layer ref={cover} name="sceneMask" />
      <Node name="clouds">
        <Skeleton ref={clouds} skeletonData={cloudCurtain(picture('title/cloud'))} />
      </Node>
      <Layer ref={waitMask} name="waitMask" active={false} opacity={30}>
        <Sprite spriteFrame={picture('kit/white')} />
        <BlockInput />
      </Layer>
      <Node ref={wait} name="wait" active={false}>
        <Node>
          <Sprite spriteFrame={picture('kit/wait_dots')} />
          <Animation defaultClip={turn('turn', 2)} playOnLoad />
        </Node>
        <Sprite spriteFrame={picture('kit/wait_key')} />
      </Node>
      <Layer ref={top} name="topLayer" />
      <Layer ref={mask} name="mask" active={false}>
        <BlockInput />
      </Layer>
      <Tips ref={toast} name="TipNode" />
      <Tips ref={scrollTip} name="ScrollTipNode" />
      <NewsBar ref={notice} />
      <HeroBanner ref={heroNotice} />
    </Node>
  )
})
