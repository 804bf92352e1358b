import { VirtualLayer, VirtualNodeLayer } from '@/display/map'
import { Animation, Node } from '@/engine'
import { pulse } from '../../../motion/clips'
import { Progress } from '../../amounts'
import { Picture } from '../../pictures'
import { Title } from '../../texts'
import { KeyMark } from './ItemMark'

/** Over the head of a unit, before everything else. */
const OverHead = ({ name, children }: { name: string; children?: unknown }) => (
  <Node name={name}>
    <VirtualNodeLayer layer={VirtualLayer.BuildUI} fades={true} />
    {children}
  </Node>
)

const RedCross = ({ y = 0 }) => (
  <Picture name="hongzi" of="kit/harvest" scale={0.7} y={y}>
    <Animation defaultClip={pulse('hongzi')} playOnLoad={true} />
    <Picture of="plaster" size={48} y={9} />
  </Picture>
)

/** How units are, and what can be done about their training. */
export const UnitMarks = () => (
  <>
    <OverHead name="ArmyInjuredNode">
      <RedCross y={24} />
    </OverHead>
    <OverHead name="ArmyHospitalNode">
      <Node name="bar" y={16}>
        <Progress name="progress" size="m" width={84} />
        <Picture of="wrench" size={34} x={-42} />
      </Node>
      <RedCross y={24} />
    </OverHead>
    <OverHead name="ArmyStateNode">
      <Picture of="kit/chip" width={110} y={12} />
      <Title name="Label" size={18} width={98} y={13} outline={0} />
    </OverHead>
    <KeyMark name="BtnSpeedUpArmy" icon="clockTrain" color="yellow" action="BaseItemSpeedUp" />
    <KeyMark name="BtnCancle" icon="cross" color="red" action="BaseItemCancle" />
  </>
)
