import { LoadingComponent } from '@/boot/loading/LoadingComponent'
import {
  Color,
  Label,
  Layout,
  Node,
  Overflow,
  ProgressBar,
  picture,
  prefab,
  ref,
  Sprite,
  SpriteType,
  Widget,
} from '@/engine'

const LENGTH = 516
const QUIET = Color.fromHex('d5e2ff')

const ADVICE =
  '抵制不良游戏，拒绝盗版游戏。注意自我保护，谨防受骗上当。\n适度游戏益脑，沉迷游戏伤身。合理安排时间，享受健康生活。'

/** The tank drives along the bar as the game loads. */
export default prefab(() => {
  const [bottom, health, licence, mask] = [ref(Node), ref(Node), ref(Node), ref(Node)]
  const [percent, version, status] = [ref(Label), ref(Label), ref(Label)]
  const bar = ref(ProgressBar)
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
      <Node width={640} height={216}>
        <Widget bottom={0} />
        <Sprite spriteFrame={picture('title/sill')} type={SpriteType.Sliced} />
        <Node ref={bottom} name="bottom" y={14}>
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
          <Node y={-52} height={34}>
            <Layout spacingX={12} fitWidth />
            <Node>
              <Label ref={status} text="…" fontSize={26} />
            </Node>
            <Node>
              <Label ref={percent} text="0%" fontSize={26} />
            </Node>
          </Node>
        </Node>
        <Node y={-92} color={QUIET}>
          <Label ref={version} fontSize={16} fontFamily="body" outline={0} />
        </Node>
      </Node>
      <Node ref={health} name="health" width={600} height={44} color={QUIET}>
        <Widget bottom={222} />
        <Label text={ADVICE} fontSize={17} overflow={Overflow.Fit} minFontSize={12} fontFamily="body" />
      </Node>
      <Node ref={licence} name="licence" color={QUIET}>
        <Widget bottom={272} />
        <Label text="本游戏适合8岁以上玩家" fontSize={17} fontFamily="body" />
      </Node>
    </Node>
  )
})
