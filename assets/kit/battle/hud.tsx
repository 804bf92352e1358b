/*
 * Builds the display for a running battle. `BattleHud` makes one set of refs for each side and
 * hands them to `BattleingPanel` as well as to `Commander` and `Engaged`, whose nodes fill them.
 * Both of these draw either side from its `force`, the attacker on the left and the defender on
 * the right. The display starts inactive, and its buttons send their taps to `BattleingPanel`.
 */
import { NBattleForces } from '@/core/const/battle'
import { Label, Node, on, ref, Sprite } from '@/engine'
import { BattleingPanel } from '@/features/battle/hud/BattleingPanel'
import { EngagedModel } from '@/features/battle/hud/EngagedModel'
import { Box, FILL, Head, Line, Picture, type Place, SignButton, Snug, TextButton, Title } from '..'
import { BoundHeroCard } from '../heroItem'

const { Attacker, Defender } = NBattleForces
/**
 * The cells start inactive. The second stands 64 closer to the middle: the attacker's are at -280
 * and -216, the defender's at 280 and 216.
 */
const HERO_CELLS = 2

/**
 * A function, so that each side gets refs of its own; if they were shared, both sides would fill
 * the same ones.
 */
const sideRefs = () => ({
  head: ref(Sprite),
  name: ref(Label),
  heroes: ref(Node),
  engaged: ref(EngagedModel),
})
type Side = ReturnType<typeof sideRefs> & { force: NBattleForces }

/** A side's portrait, name and heroes. The defender's are the attacker's, mirrored. */
function Commander({ force, head, name, heroes }: Side): Node {
  // The sign that mirrors x around the middle: the portrait is at -262 for the attacker and at 262
  // for the defender.
  const way = force === Attacker ? -1 : 1
  return (
    <Box name={way < 0 ? 'attacker' : 'defender'}>
      <Title
        ref={name}
        x={way * 208}
        y={12}
        size={25}
        width={160}
        height={50}
        align={way < 0 ? 'left' : 'right'}
      />
      <Picture of="battle/portrait_ground" x={way * 262} />
      <Head pictureRef={head} x={way * 262} />
      <Box ref={heroes} name="heroes" x={way * 280} y={-92}>
        {Array.from({ length: HERO_CELLS }, (_, i) => (
          <BoundHeroCard width={58} x={-way * 64 * i} active={false} />
        ))}
      </Box>
    </Box>
  )
}

/**
 * Its parent is the duel picture, so the 62 counts from the middle of that picture and not of the
 * screen.
 */
const Engaged = ({ force, engaged }: Side): Node => (
  <Box x={force === Attacker ? -62 : 62} y={-10} scale={0.72}>
    <EngagedModel ref={engaged} force={force} />
  </Box>
)

/** The node "BattleingPanel" of the battle screen; `ref(BattleingPanel)` refers to its component. */
export function BattleHud(place: Place): Node {
  const ours = { ...sideRefs(), force: Attacker }
  // `BattleingPanel` takes this side's name label as `zhangjie`.
  const theirs = { ...sideRefs(), force: Defender }
  const [speedBtn, skipBtn] = [ref(Node), ref(Node)]
  // `speedLabel` is filled by the same button as `speedBtn`.
  const [speedLabel, round] = [ref(Label), ref(Label)]
  // `place` comes after `FILL`, so it wins where both set a value. At the lower right the speed
  // button reaches 14 + 88 = 102 from the edge and the skip button starts at 110, which leaves 8
  // between them.
  return (
    <Box name="BattleingPanel" active={false} {...FILL} {...place}>
      <BattleingPanel
        icon_player_attacker={ours.head}
        icon_player_defender={theirs.head}
        name_attacker={ours.name}
        zhangjie={theirs.name}
        myHeroNode={ours.heroes}
        enemyHeroNode={theirs.heroes}
        icon_attacker={ours.engaged}
        icon_defender={theirs.engaged}
        speedBtn={speedBtn}
        speedLabel={speedLabel}
        skipBtn={skipBtn}
        roundNum={round}
      />
      <Picture of="battle/shade" top={-64} left={0} right={0} height={220} />
      <Box name="commanders" top={12} width={640} height={94}>
        <Commander {...ours} />
        <Commander {...theirs} />
        <Picture of="battle/versus" y={12}>
          <Title text="battle_versus" size={27} width={48} />
        </Picture>
        <Line name="round" gap={8} y={-50}>
          <Snug text="battle_round" size={21} width={110} color="news" />
          <Snug ref={round} text={0} size={25} width={50} color="news" name="roundNum" />
        </Line>
      </Box>
      <SignButton
        sign="back"
        left={14}
        bottom={26}
        aboveHomeLine={true}
        onClick={on(BattleingPanel, 'Back')}
      />
      <Picture name="engaged" of="battle/duel" bottom={14} aboveHomeLine={true} x={-76}>
        <Picture of="effect/flash" size={44} />
        <Engaged {...ours} />
        <Engaged {...theirs} />
      </Picture>
      <TextButton
        name="speedBtn"
        ref={[speedBtn, speedLabel]}
        color="blue"
        width={88}
        right={14}
        bottom={24}
        aboveHomeLine={true}
        onClick={on(BattleingPanel, 'SpeedBtnClick')}
      />
      <TextButton
        name="skipBtn"
        ref={skipBtn}
        text="112004"
        color="blue"
        width={138}
        right={110}
        bottom={24}
        aboveHomeLine={true}
        onClick={on(BattleingPanel, 'SkipBtnClick')}
      />
    </Box>
  )
}
