/*
 * Builds the root of the interface: a stack of full-screen layers with the managers that use them.
 * `UIManager` gets the layers, the wait signs, the input mask and the message nodes;
 * `SceneSwitchAnim` gets the cloud skeleton and its own cover. The scene manager, the clock and
 * the login flow sit on the root without props. Later siblings are drawn over earlier ones, so the
 * order of the elements is the stacking order.
 */
import { Box, COLORS, FILL, type Holding, Picture, Snug, Toast, WaitSign } from '#/assets/kit'
import { NewsBar } from '#/assets/kit/notices'
import { cloudCurtain } from '#/assets/motion/clouds'
import { LoginFlow } from '@/boot/login/LoginFlow'
import { SceneManager, SceneSwitchAnim } from '@/boot/scenes'
import { GlobalClock } from '@/core/clock'
import { BlockInput, Node, picture, prefab, ref, Skeleton } from '@/engine'
import { UIManager } from '@/ui'
import { WaitMark } from '@/ui/effects/WaitMark'
import { CommonTips } from '@/ui/messages/CommonTips'

/** As large as the screen, with its zero point in the middle. */
const Layer = (layer: Holding): Node => <Box {...FILL} {...layer} />

/** Stands above every scene and outlives it: panels, toasts, the login, and the clouds between two scenes. */
export default prefab(() => {
  // From bottom to top: ui, battle, pop, fly, tips, then the scene cover, the clouds and the wait
  // signs, and only then `top`. Whatever goes into `top` therefore stays visible during a scene
  // change and while waiting.
  const [ui, battle, pop, fly, tips, top] = [ref(Node), ref(Node), ref(Node), ref(Node), ref(Node), ref(Node)]
  // `mask` and `waitMask` both swallow input while active, and both start inactive. `mask` is
  // invisible; `waitMask` is a dark tint at opacity 30. `cover` belongs to the scene change and
  // lies directly below the clouds.
  const [mask, wait, waitMask, cover] = [ref(Node), ref(Node), ref(Node), ref(Node)]
  // Each message kind has a holder and, inside it, one item node handed to its own `CommonTips`.
  // Both levels start inactive, so a message shows only when the holder and the item are active.
  const [toasts, toast, scrollTips, scrollTip] = [ref(Node), ref(Node), ref(Node), ref(Node)]
  // `tapWait` goes to `WaitMark` and not to `UIManager`, so this half-size sign is separate from
  // the large `wait` sign.
  const [notice, tapWait] = [ref(Node), ref(Node)]
  const clouds = ref(Skeleton)
  return (
    <Layer name="UICanvas">
      <UIManager
        uiLayer={ui}
        battleLayer={battle}
        popLayer={pop}
        flyLayer={fly}
        tipsLayer={tips}
        topLayer={top}
        maskNode={mask}
        tipsNode={toasts}
        scrollTipsNode={scrollTips}
        waiteNode={wait}
        waitMask={waitMask}
        noticeNode={notice}
      />
      <SceneSwitchAnim cloudAnimation={clouds} mask={cover} />
      <SceneManager />
      <GlobalClock />
      <LoginFlow />
      <Layer name="UILayer" ref={ui} />
      <Layer name="BattleLayer" ref={battle} />
      <Layer name="PopLayer" ref={pop} />
      <Layer name="FlyLayer" ref={fly} />
      <Layer name="TipsLayer" ref={tips} />
      <Layer name="sceneMask" ref={cover} />
      <Node name="clouds">
        <Skeleton ref={clouds} skeletonData={cloudCurtain(picture('title/cloud'))} />
      </Node>
      <Picture
        name="waitMask"
        ref={waitMask}
        {...FILL}
        of="kit/white"
        tint={COLORS.ink}
        active={false}
        opacity={30}
      >
        <BlockInput />
      </Picture>
      <WaitSign ref={wait} active={false} />
      <WaitSign name="tapWait" ref={tapWait} active={false} scale={0.5} />
      <WaitMark sign={tapWait} />
      <Layer name="TopLayer" ref={top} />
      <Layer name="mask" ref={mask} active={false}>
        <BlockInput />
      </Layer>
      <Box name="TipNode" ref={toasts} active={false} width={640}>
        <CommonTips item={toast} />
        <Toast name="Tips" ref={toast} active={false} />
      </Box>
      <Box name="ScrollTipNode" ref={scrollTips} active={false} y={400} width={640}>
        <CommonTips item={scrollTip} />
        <Box name="Tips" ref={scrollTip} active={false} width={640} height={40}>
          <Snug name="Label" size={25} width={0} anchorX={0} />
        </Box>
      </Box>
      <NewsBar ref={notice} />
    </Layer>
  )
})
