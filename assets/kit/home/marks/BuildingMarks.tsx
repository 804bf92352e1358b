/*
 * Builds the marks that belong to buildings and floor tiles: signs that lead to a feature, keys
 * for a selected item, and kerbs. A tap runs from the button through `asks` to an EventComponent
 * in the same template, with the action's name as its argument; the two buttons of `BtnRecycle`
 * share one. The laboratory and the financial centre also hand refs to a component of their
 * feature, which gets hold of the changing parts that way.
 */
import { Animation, Color, Node, ProgressBar, picture, ref, Sprite } from '@/engine'
import { GrowthFundProcess } from '@/features/coins/GrowthFundProcess'
import { EventComponent } from '@/features/home/widgets/EventComponent'
import { ScienceButton } from '@/features/science/signs/ScienceButton'
import { ButtonPlaySound } from '@/ui/base'
import { ring } from '../../../motion/clips'
import { Progress } from '../../amounts'
import { TextButton } from '../../buttons'
import { Picture } from '../../pictures'
import { asks, FeatureMark, FeatureSign, ItemMark, KeyMark } from './ItemMark'

/**
 * Given to the node of a kerb, whose sprite is plain `kit/white`, so that one picture serves for
 * any colour.
 */
const KERB = Color.fromHex('d3a877')
/** From the middle of a floor tile to the middle of its edges, and their slant in degrees. */
const [ACROSS, UP, SLANT] = [34, 24.5, 35.8]
/**
 * Upper left, upper right, lower right, lower left: the order gives the kerbs their names "1" to
 * "4", so it must stay. An edge is about 83.8 long, twice the root of 34² + 24.5²; kerbs of 86
 * overlap a little at the corners.
 */
const EDGES = [
  { x: -ACROSS, y: UP, angle: SLANT },
  { x: ACROSS, y: UP, angle: -SLANT },
  { x: ACROSS, y: -UP, angle: SLANT },
  { x: -ACROSS, y: -UP, angle: -SLANT },
]

/** It rings while something can be researched. */
function Laboratory() {
  // `moving` goes on the whole second sign, not on the Animation inside it.
  const [still, moving] = [ref(Node), ref(Animation)]
  // Both signs land on the same spot, since FeatureSign sets its y of 40 after the passed props.
  // The ringing one starts inactive, so they don't cover each other.
  return (
    <ItemMark name="BtnScience" action="ScienceClick">
      <ScienceButton nomalNode={still} ani={moving} />
      <FeatureSign ref={still} icon="flask" />
      <FeatureSign ref={moving} icon="flask" active={false}>
        <Animation defaultClip={ring('research')} />
      </FeatureSign>
    </ItemMark>
  )
}

/** Its bar fills until the next online reward is due. */
function FinancialCentre() {
  // `icon` refers to a picture without `of`: nothing is drawn there until a sprite frame is set.
  const [bar, ringing, icon] = [ref(ProgressBar), ref(Animation), ref(Sprite)]
  // The clip sits on the sign, so the icon moves along with it, while the bar is a sibling and
  // stays still.
  return (
    <ItemMark name="BtnGrowthNode" action="GrowthFundClick">
      <GrowthFundProcess bar={bar} ani={ringing} Icon={icon} />
      <Picture of="kit/feature" y={40}>
        <Animation ref={ringing} defaultClip={ring('reward')} />
        <Picture name="icon" ref={icon} width={46} height={46} y={1} />
      </Picture>
      <Progress ref={bar} size="s" color="yellow" width={60} y={6} />
    </ItemMark>
  )
}

/** The one button that visitors get too. */
export const TreasureMark = () => <FeatureMark name="BtnTreasureBox" icon="chest" action="TreasureBoxClick" />

/** Along the edges of a floor tile. */
export const Kerbs = () => (
  <Node name="BorderNode">
    {EDGES.map((edge, i) => (
      <Node name={String(i + 1)} {...edge} width={86} height={5} color={KERB}>
        <Sprite spriteFrame={picture('kit/white')} />
      </Node>
    ))}
  </Node>
)

/** The buttons of buildings that open a panel, and those of a selected one. */
export const BuildingMarks = () => (
  <>
    <TreasureMark />
    <ItemMark name="BtnArmyEnhance" action="ArmyEnhanceClick">
      <ButtonPlaySound />
      <FeatureSign icon="nut" />
    </ItemMark>
    <FeatureMark name="BtnMoneyTree" icon="luckyCoin" action="MoneyTreeClick" />
    <FinancialCentre />
    <FeatureMark name="BtnHospital" icon="plaster" action="HospitalClick" />
    <Laboratory />
    <FeatureMark name="BtnAllianceAssistance" icon="shield" action="AllianceAssistanceClick" />
    <FeatureMark name="BtnHero" icon="cap" action="HeroClick" />
    <FeatureMark name="BtnWareHorse" icon="crate" action="BtnWareHorseClick" />
    <FeatureMark name="BtnStrengthen" icon="pickaxe" action="BtnStrengthenClick" />

    <KeyMark name="BtnDelete" icon="bin" color="red" text="102052" action="BaseItemDelete" />
    <KeyMark name="BtnSpeedUpBuild" icon="clock" color="blue" action="BaseItemSpeedUp" />
    <Node name="BtnRecycle" width={276} height={56} anchorY={0}>
      <EventComponent />
      <TextButton
        name="BtnInBox"
        size="s"
        x={-70}
        y={30}
        text="102746"
        onClick={asks('BuildingRecycleClick')}
      />
      <TextButton
        name="BtnInfo"
        color="blue"
        size="s"
        x={70}
        y={30}
        text="102643"
        onClick={asks('BuildingInfoClick')}
      />
    </Node>

    <Kerbs />
  </>
)
