import { Label, type Node, ref, Sprite } from '@/engine'
import { Body, Dialog, Inset, Line, Name, Picture, Quiet, Value } from '..'

/** What a `BossTip` binds. */
export const bossTipParts = () => ({
  nameLabel: ref(Label),
  descLabel: ref(Label),
  leftTimeLabel: ref(Label),
  icon: ref(Sprite),
})

interface Look {
  name: string
  /** The panel's component. */
  tip: unknown
  parts: ReturnType<typeof bossTipParts>
  /** The id of the text that follows the time. */
  afterTime: string
  /** The buttons. */
  children?: unknown
}

export const BossTipDialog = ({ name, tip, parts, afterTime, children }: Look): Node => (
  <Dialog name={name} title="102528" width={560} height={700}>
    {tip}
    <Inset width={476} height={250} top={24}>
      <Picture ref={parts.icon} name="icon" width={230} height={230} />
    </Inset>
    <Name ref={parts.nameLabel} size={32} width={476} y={6} />
    <Body ref={parts.descLabel} size={21} smallest={16} width={460} height={56} y={-46} />
    <Picture of="clock" size={44} x={-130} y={-108} />
    <Value ref={parts.leftTimeLabel} name="time" size={28} width={140} x={-100} y={-108} align="left" />
    <Quiet text={afterTime} size={22} width={170} x={48} y={-108} align="left" />
    <Quiet text="102533" size={19} width={476} y={-160} />
    <Line bottom={24} height={78} gap={16}>
      {children}
    </Line>
  </Dialog>
)
