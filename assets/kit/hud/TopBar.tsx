/*
 * Builds the strip along the top of the main screen: the avatar with experience, the purses and
 * the power. No amount is worked out here. `ExpProgress`, `PowerLabel` and the label inside
 * `Counted` get refs or a resource kind to write to, while the energy bar and its text are exposed
 * through `ui`. Each `Landing` or `ResFlyTarget` ties a place to the kind of resource whose gains
 * fly there, and taps reach `MainUI` by method name.
 */
import { GameDefine } from '@/core/const'
import { BlockInput, Button, Label, on, ProgressBar, ref, Sprite } from '@/engine'
import { ExpProgress } from '@/features/hud/counters/ExpProgress'
import { PowerLabel } from '@/features/hud/counters/PowerLabel'
import { ResFlyTarget } from '@/features/hud/fly'
import { MainUI } from '@/features/hud/main/MainUI'
import { Progress } from '../amounts'
import { type AnyRef, Box } from '../Box'
import { FingerRoom } from '../buttons'
import { Head, PlayerLevel } from '../cells'
import { Bubble, CloseTip } from '../messages'
import { Picture } from '../pictures'
import { Title } from '../texts'
import type { Bound } from './bound'
import { Counted, Landing, Purse } from './purse'

/**
 * Read from the enum at run time, so `GameDefine` has to be a value import here. `Coin` also
 * becomes a node name through `String(Coin)`, which means that a changed enum value renames the
 * coin purse.
 */
const { Coin, Energy, Exp, Gold, Power } = GameDefine.ResourceType

/** The avatar with level and experience. The bar begins beneath the avatar. */
function Player() {
  // `ExpProgress` comes first in the tree, before the nodes it writes to. Refs make that order
  // possible: `Head` fills `face`, `PlayerLevel` fills `level` and `Progress` fills `bar`.
  const [face, level, bar] = [ref(Sprite), ref(Label), ref(ProgressBar)]
  // The avatar comes after the bar so that it covers the bar's left end: centred at -164 and 240
  // wide, the bar starts at -284, while the avatar reaches from -308 to -212. `FingerRoom` is 44
  // high over a bar of 34.
  return (
    <Box name="player">
      <ExpProgress PlayerIcon={face} LabLevel={level} ProgressBar={bar} />
      <Box name="ProgressExp" x={-164} y={-17} width={240} height={34}>
        <Button clickEvents={[on(MainUI, 'ShowExpTips')]} pressedScale={0.98} />
        <FingerRoom width={240} height={44} />
        <ResFlyTarget resType={Exp} />
        <Progress ref={bar} color="blue" width={240} />
      </Box>
      <Head
        name="AuthorBtn"
        pictureRef={face}
        of="headpic/captain"
        x={-260}
        y={-2}
        width={96}
        onClick={on(MainUI, 'CheckUserAuthor')}
      >
        <PlayerLevel ref={level} y={-47} width={66}>
          <BlockInput />
        </PlayerLevel>
      </Head>
    </Box>
  )
}

/** Coins on the island, energy in the world. */
const FIRST = { x: -62, y: 26, width: 220 }

/** What the player has, over whatever lies below. */
export function TopBar({ ui, badges }: { ui: Bound; badges: AnyRef }) {
  // `fill` joins the energy picture to its `ProgressBar`. The picture's width of 180 equals
  // `totalLength`, and with `anchorX` 0 it starts at -90, half of that, so it grows to the right;
  // change the three numbers together. `rank` and `power` go to `PowerLabel` in the same way.
  const [fill, rank, power] = [ref(Sprite), ref(Sprite), ref(Label)]
  // Both purses that spread `FIRST` lie on the same spot, so only one may be active at a time;
  // energy starts hidden. `Purse` puts its children before the landing and the add key, which
  // keeps the gold purse's full-size button beneath those two. With a width of 220 the key sits at
  // 220 / 2 - 18 = 92, mirroring the landing at -92. `EnergyTips` comes last so that it shows
  // above the rest.
  return (
    <Box name="Top" ref={ui.Top} top={0} left={0} right={0} height={120}>
      <Picture of="kit/shade_top" left={0} right={0} top={-60} height={180} name="shade" />
      <Purse
        name="ProgressEnergy"
        {...FIRST}
        active={false}
        landing={
          <Landing kind={Energy} of="bolt" x={-92} onClick={on(MainUI, 'ShowEnergyTips')} name="IconEnergy" />
        }
        onAdd={on(MainUI, 'onBuyEnergyShow')}
      >
        <ProgressBar ref={ui.ProgressEnergy} bar={fill} totalLength={180} />
        <Picture ref={fill} of="kit/fill_yellow_s" anchorX={0} x={-90} y={-11} width={180} name="fill" />
        <Title ref={ui.LabEnergy} size={22} width={100} />
        <Picture of="bolt" size={60} name="EnergyAnime" active={false} zIndex={1} />
        <Picture of="effect/glow" width={190} height={90} name="Effect" active={false} />
      </Purse>
      <Box name="ResNodeHome" ref={ui.ResNodeHome}>
        <Purse
          name={String(Coin)}
          {...FIRST}
          landing={<Landing kind={Coin} of="coin" x={-92} onClick={on(MainUI, 'ShowCoinTips')} />}
          onAdd={on(MainUI, 'onCoinAddClick')}
        >
          <Counted kind={Coin} width={120} />
        </Purse>
      </Box>
      <Purse
        ref={ui.DiamondNode}
        name="DiamondNode"
        x={196}
        y={26}
        width={220}
        landing={<Landing kind={Gold} of="gold" x={-92} onClick={on(MainUI, 'ShowGoldTips')} />}
        onAdd={on(MainUI, 'OpenGold')}
        addRef={ui.AddGold1}
      >
        <Button clickEvents={[on(MainUI, 'OpenGold')]} pressedScale={0.98} />
        <Counted kind={Gold} width={120} />
      </Purse>
      <Picture ref={ui.powerNode} name="powerNode" of="kit/power" x={75} y={-18} width={162}>
        <PowerLabel numLabel={power} icon={rank} />
        <Button clickEvents={[on(MainUI, 'ShowPowerTips')]} pressedScale={0.98} />
        <FingerRoom width={162} height={44} />
        <Title name="number" ref={power} size={21} width={100} x={14} />
        <Landing kind={Power} of="image/mainui/rank_1" size={44} x={-74} ref={rank} />
      </Picture>
      <Box ref={badges} name="badges" x={214} y={-18} width={86} height={34} />
      <Player />
      <Box ref={ui.EnergyTips} name="EnergyTips" x={-154} y={2} active={false}>
        <CloseTip onClick={on(MainUI, 'CloseEnergyTips')} />
        <Bubble tail="up" textRef={ui.EnergyTipsLab} width={250} />
      </Box>
    </Box>
  )
}
