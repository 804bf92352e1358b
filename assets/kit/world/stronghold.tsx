// The popup of a world site, the throne or a tower. Its class extends `StrongholdPopup`.
import { Label, Node, ref, Sprite } from '@/engine'
import { Avatar } from '@/ui/widgets/Avatar'
import { AllianceBadge } from '../allianceBadge'
import type { Holding } from '../Box'
import { GoButton, type Handler } from '../buttons'
import { Inset } from '../frames'
import { Line } from '../lines'
import { Picture } from '../pictures'
import { Coordinates } from '../places'
import { PlayerHead } from '../playerHead'
import { Body, Name, Quiet, Snug } from '../texts'
import { TileCard } from '../tilePopup'

export const STRONGHOLD_HEIGHT = 410
/** The height of the row of buttons. */
export const ACTIONS_Y = -134

/** The references that both popups bind. */
export const strongholdParts = () => ({
  closeNode: ref(Node),
  SiteIcon: ref(Sprite),
  LabSiteName: ref(Label),
  LabSitePos: ref(Label),
  LabState: ref(Label),
  LabTime: ref(Label),
  TimeNode: ref(Node),
  LabOwner: ref(Label),
  OwnerIcon: ref(Avatar),
  LabAllianceName: ref(Label),
  AllianceIcon: ref(Sprite),
  SelfNode: ref(Node),
  OtherNode: ref(Node),
  BtnJump: ref(Node),
  idleNode: ref(Node),
})

interface Card extends Holding {
  parts: ReturnType<typeof strongholdParts>
  /** The size of the picture, whose box may be wider than what it shows. */
  picture: { width: number; height: number; y: number }
  /** A text id before the remaining time; a clock stands there without it. */
  timeCaption?: string
  /** Why there is nothing to do: a text id. */
  idle: string
  onJump: Handler
}

/** Picture, name, state and occupier. The children add the buttons, and a line of their own at y = 72. */
export const StrongholdCard = ({ parts, picture, timeCaption, idle, onJump, children }: Card): Node => (
  <TileCard height={STRONGHOLD_HEIGHT}>
    <Picture ref={parts.SiteIcon} name="picture" x={-160} {...picture} />
    <Coordinates ref={parts.LabSitePos} size={20} width={128} height={40} x={-160} y={56} />
    <Name ref={parts.LabSiteName} size={29} width={300} x={-84} y={152} align="left" />
    <Line anchorX={0} x={-84} y={114} gap={10}>
      <Snug ref={parts.LabState} color="plain" size={22} width={120} />
      <Line ref={parts.TimeNode} gap={4}>
        {timeCaption ? (
          <Snug text={timeCaption} color="quiet" size={19} width={90} />
        ) : (
          <Picture of="clock" size={28} />
        )}
        <Snug ref={parts.LabTime} color="plain" size={22} width={120} />
      </Line>
    </Line>
    <Inset width={436} height={92} y={-16}>
      <PlayerHead ref={parts.OwnerIcon} width={76} x={-170} />
      <Name ref={parts.LabOwner} width={250} x={-120} y={14} align="left" />
      <Quiet ref={parts.LabAllianceName} width={250} x={-120} y={-16} align="left" />
      <AllianceBadge ref={parts.AllianceIcon} size={68} x={174} />
    </Inset>
    <Body
      ref={parts.idleNode}
      text={idle}
      color="quiet"
      width={400}
      height={90}
      y={ACTIONS_Y}
      active={false}
    />
    <GoButton ref={parts.BtnJump} name="BtnJump" icon="pin" width={240} y={ACTIONS_Y} onClick={onJump} />
    {children}
  </TileCard>
)
