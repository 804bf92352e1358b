import { GameDefine } from '@/core/const'
import { Button, Label, on, ProgressBar, ref, Sprite } from '@/engine'
import { ExpProgress } from '@/features/hud/counters/ExpProgress'
import { PowerLabel } from '@/features/hud/counters/PowerLabel'
import { RollingNumber } from '@/features/hud/counters/RollingNumber'
import { ResFlyTarget } from '@/features/hud/fly'
import { MainUI } from '@/features/hud/main/MainUI'
import { Progress } from '../amounts'
import { type AnyRef, Box } from '../Box'
import { Head, PlayerLevel } from '../cells'
import { Line } from '../lines'
import { Bubble, CloseTip } from '../messages'
import { Picture } from '../pictures'
import { Snug, Title } from '../texts'
import type { Bound } from './bound'
import { Counted, Landing, Purse } from './purse'

const { Coin, Energy, Exp, Gold, Power } = GameDefine.ResourceType

/** The avatar with level and experience. The bar begins beneath the avatar. */
function Player() {
  const [face, level, bar, numbers] = [ref(Sprite), ref(Label), ref(ProgressBar), ref(Label)]
  return (
    <Box name="player">
      <ExpProgress PlayerIcon={face} LabLevel={level} ProgressBar={bar} LabExp={numbers} />
      <Box name="ProgressExp" x={-164} y={-17} width={240} height={34}>
        <Button clickEvents={[on(MainUI, 'ShowExpTips')]} pressedScale={0.98} />
        <ResFlyTarget resType={Exp} />
        <Progress ref={bar} color="blue" width={240}>
          <Title ref={numbers} size={19} width={140} x={44} y={1} name="numbers" />
        </Progress>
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
        <PlayerLevel ref={level} y={-47} width={66} />
      </Head>
    </Box>
  )
}

/** What the player has, over whatever lies below. */
export function TopBar({ ui, badges }: { ui: Bound; badges: AnyRef }) {
  const [fill, rank] = [ref(Sprite), ref(Sprite)]
  const [power, digits] = [ref(RollingNumber), ref(Label)]
  return (
    <Box name="Top" ref={ui.Top} top={0} left={0} right={0} height={120}>
      <Picture of="kit/shade_top" left={0} right={0} top={-60} height={180} name="shade" />
      <Purse
        name="ProgressEnergy"
        x={-114}
        y={26}
        width={148}
        landing={
          <Landing kind={Energy} of="bolt" x={-58} onClick={on(MainUI, 'ShowEnergyTips')} name="IconEnergy" />
        }
        onAdd={on(MainUI, 'onBuyEnergyShow')}
      >
        <ProgressBar ref={ui.ProgressEnergy} bar={fill} totalLength={112} />
        <Picture ref={fill} of="kit/fill_yellow_s" anchorX={0} x={-56} y={-11} width={112} name="fill" />
        <Line gap={0} x={-1} name="count">
          <Snug ref={ui.LabEnergy} size={20} width={40} />
          <Snug ref={ui.LabEnergyMax} size={20} width={42} />
        </Line>
        <Picture of="bolt" size={60} name="EnergyAnime" active={false} zIndex={1} />
        <Picture of="effect/glow" width={190} height={90} name="Effect" active={false} />
      </Purse>
      <Box name="ResNodeHome" ref={ui.ResNodeHome}>
        <Purse
          name={String(Coin)}
          x={62}
          y={26}
          width={156}
          landing={<Landing kind={Coin} of="coin" x={-62} onClick={on(MainUI, 'ShowCoinTips')} />}
          onAdd={on(MainUI, 'onCoinAddClick')}
        >
          <Counted kind={Coin} short={true} x={4} />
        </Purse>
      </Box>
      <Purse
        ref={ui.DiamondNode}
        name="DiamondNode"
        x={236}
        y={26}
        width={144}
        landing={<Landing kind={Gold} of="gold" x={-56} onClick={on(MainUI, 'ShowGoldTips')} />}
        onAdd={on(MainUI, 'OpenGold')}
        addRef={ui.AddGold1}
      >
        <Button clickEvents={[on(MainUI, 'OpenGold')]} pressedScale={0.98} />
        <Counted kind={Gold} x={2} width={66} />
      </Purse>
      <Picture ref={ui.powerNode} name="powerNode" of="kit/power" x={75} y={-18} width={162}>
        <PowerLabel numLabel={power} icon={rank} />
        <Button clickEvents={[on(MainUI, 'ShowPowerTips')]} pressedScale={0.98} />
        <Title name="number" ref={digits} size={21} width={100} x={14}>
          <RollingNumber ref={power} label={digits} short={true} />
        </Title>
        <Landing kind={Power} of="image/mainui/rank_1" size={44} x={-74} ref={rank} />
      </Picture>
      <Box ref={badges} name="badges" x={214} y={-18} width={86} height={34} />
      <Player />
      <Box ref={ui.EnergyTips} name="EnergyTips" x={-90} y={2} active={false}>
        <CloseTip onClick={on(MainUI, 'CloseEnergyTips')} />
        <Bubble tail="up" textRef={ui.EnergyTipsLab} width={250} />
      </Box>
    </Box>
  )
}
