import { VirtualLayer, VirtualNodeLayer } from '@/display/map'
import { Animation, Button, Node } from '@/engine'
import { EventComponent } from '@/features/home/widgets/EventComponent'
import { pulse } from '../../../motion/clips'
import { Progress } from '../../amounts'
import { Picture } from '../../pictures'
import { Title } from '../../texts'
import { asks, KeyMark } from './ItemMark'

/** The plaster over a wounded unit. A tap on it counts as a tap on the unit. */
const Wounded = ({ name, children }: { name: string; children?: unknown }) => (
  <Node name={name} width={56} height={60} anchorY={0}>
    <VirtualNodeLayer layer={VirtualLayer.BuildUI} fades={true} />
    <EventComponent />
    <Button clickEvents={[asks('HospitalClick')]} />
    {children}
    <Picture name="hongzi" of="kit/harvest" scale={0.7} y={24}>
      <Animation defaultClip={pulse('hongzi')} playOnLoad={true} />
      <Picture of="plaster" size={48} y={9} />
    </Picture>
  </Node>
)

/** How units are, and what can be done about their training. */
export const UnitMarks = () => (
  <>
    <Wounded name="ArmyInjuredNode" />
    <Wounded name="ArmyHospitalNode">
      <Node name="bar" y={16}>
        <Progress name="progress" size="m" width={84} />
        <Picture of="wrench" size={34} x={-42} />
      </Node>
    </Wounded>
    {/* Narrow, since units stand side by side, and below the bubbles of buildings. */}
    <Node name="ArmyStateNode" zIndex={-1}>
      <VirtualNodeLayer layer={VirtualLayer.BuildUI} fades={true} />
      <Picture of="kit/chip" width={84} y={6} />
      <Title name="Label" size={17} width={76} y={7} outline={0} />
    </Node>
    <KeyMark name="BtnSpeedUpArmy" icon="clockTrain" color="blue" action="BaseItemSpeedUp" />
    <KeyMark name="BtnCancle" icon="cross" color="red" action="BaseItemCancle" />
  </>
)
