/*
 * Builds the screen on which piles and heroes are set up before a fight. `FormationPanel` makes
 * empty refs, builds the list of piles first, and lets the layout fill the other refs.
 * `BattleEmPanel` gets them and takes the taps on back and fight, while the hero cards send theirs
 * to `HeroItem`. The panel starts inactive, and `node` gives the caller a handle to it.
 */
import battleArmyItem from '#/assets/ko_prefab/battle/battleArmyItem'
import marchTips from '#/assets/ko_prefab/ui/prefabMarchBattleTips'
import { BlockInput, Label, Node, on, QuickTaps, ref } from '@/engine'
import { ArmyPiles } from '@/features/battle/panel/ArmyPiles'
import { BattleEmPanel } from '@/features/battle/panel/BattleEmPanel'
import { HeroItem } from '@/ui/items/HeroItem'
import {
  type AnyRef,
  Box,
  FILL,
  Line,
  List,
  Paper,
  Picture,
  Quiet,
  SignButton,
  Snug,
  TextButton,
  Title,
} from '..'
import { BoundHeroCard } from '../heroItem'

/** The tray with the piles, at the foot of the screen. */
const TRAY = { width: 640, height: 296 }
/** Its frame reaches the screen's edge, below the home line. */
const BELOW_TRAY = -60

/** The formation face of the battle screen. */
export function FormationPanel({ node }: { node: AnyRef }): Node {
  const [content, allPlaced, hint, tips] = [ref(Node), ref(Node), ref(Node), ref(Node)]
  const [fight, timeRow, heroes, piles] = [ref(Node), ref(Node), ref(Node), ref(ArmyPiles)]
  // The fight button fills both `fight` and `caption`. `warning` is a label within a plate that
  // starts inactive, so its words show only once the plate is active.
  const [count, warning, caption, time, power] = [ref(Label), ref(Label), ref(Label), ref(Label), ref(Label)]
  // Built ahead of the layout because the next lines add components to its content node, so
  // `contentRef` must be filled as soon as the list is made.
  const list: Node = <List grid={true} gap={4} width={378} height={196} contentRef={content} />
  // No element stands for this component, so its ref is set by hand. `Object.assign` returns the
  // component itself, now with its prefab.
  piles.current = Object.assign(content.current!.addComponent(ArmyPiles), { itemPrefab: battleArmyItem })
  content.current!.addComponent(QuickTaps)
  // In the 640 wide tray the paper ends at 20 + 396 = 416, which is 96 right of the middle; the
  // fight button, 190 wide around x 200, begins at 105. The warning and the timer share a height:
  // one ends at 14 + 290 = 304, the other begins at 640 - 14 - 250 = 376.
  return (
    <Box name="BattlePanel" ref={node} {...FILL} active={false}>
      <BattleEmPanel
        armyParent={piles}
        noArmyNode={allPlaced}
        armyseled={count}
        tishi={hint}
        tipsNode={tips}
        tipsPrefab={marchTips}
        fightNode={fight}
        powerTips={warning}
        btnLb={caption}
        marchTimeNode={timeRow}
        marchTimeLabel={time}
        curPower={power}
        myHeroNode={heroes}
      />
      <SignButton sign="back" top={28} left={16} onClick={on(BattleEmPanel, 'Back')} />
      <Box name="tips" ref={tips} top={24} right={14} />
      <Box name="tray" {...TRAY} bottom={-14} aboveHomeLine={true}>
        <Picture of="kit/frame" left={0} right={0} top={0} bottom={BELOW_TRAY}>
          <BlockInput />
        </Picture>
        <Picture of="squad" size={36} left={30} y={113} />
        <Title name="placed" ref={count} size={26} width={90} left={72} y={113} align="left" />
        <Title ref={hint} text="102017" size={20} width={236} x={-42} y={113} color="news" />
        <Line gap={4} x={200} y={113}>
          <Snug text="101025" size={19} width={110} />
          <Snug name="power" ref={power} size={26} width={80} />
        </Line>
        <Paper width={396} height={212} left={20} y={-14}>
          {list}
          <Quiet ref={allPlaced} text="102018" size={22} width={350} />
        </Paper>
        <Line name="heroes" ref={heroes} gap={8} x={200} y={30}>
          <BoundHeroCard name="hero0" width={88} onClick={on(HeroItem, 'onMarchHeroClick')} />
          <BoundHeroCard name="hero1" width={88} onClick={on(HeroItem, 'onMarchHeroClick')} />
        </Line>
        <TextButton
          name="fight"
          ref={[fight, caption]}
          size="l"
          width={190}
          x={200}
          y={-78}
          onClick={on(BattleEmPanel, 'StartFight')}
        />
        <Picture name="marchTime" ref={timeRow} of="kit/timer" width={250} right={14} y={172}>
          <Line gap={7} x={8}>
            <Snug text="101024" size={19} width={110} />
            <Snug ref={time} size={19} width={96} />
          </Line>
        </Picture>
        <Picture name="warning" of="kit/timer_red" width={290} left={14} y={172} active={false}>
          <Title ref={warning} size={20} width={250} x={8} />
        </Picture>
      </Box>
    </Box>
  )
}
