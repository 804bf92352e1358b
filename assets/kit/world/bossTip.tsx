/*
 * Draws the dialog that describes a boss, with its picture, name, description, remaining time and
 * a row of buttons. The caller makes one set of refs with `bossTipParts` and passes it in beside
 * the component that fills them.
 */
import { Label, type Node, ref, Sprite } from '@/engine'
import { Body, Dialog, Inset, Line, Name, Picture, Quiet, Snug } from '..'

/** What a `BossTip` binds. */
export const bossTipParts = () => ({
  nameLabel: ref(Label),
  descLabel: ref(Label),
  leftTimeLabel: ref(Label),
  icon: ref(Sprite),
})

/**
 * What differs between such dialogs. The title and the two captions are fixed text ids in the
 * layout.
 */
interface Look {
  name: string
  /** The panel's component. */
  tip: unknown
  /**
   * Has to be the same set that `tip` was given, or the component would write to labels that are
   * not in this dialog.
   */
  parts: ReturnType<typeof bossTipParts>
  /** The id of the text that follows the time. */
  afterTime: string
  /** The buttons. */
  children?: unknown
}

export const BossTipDialog = ({ name, tip, parts, afterTime, children }: Look): Node => (
  <Dialog name={name} title="102528" width={560} height={700}>
    {tip}
    <Inset width={476} height={230} top={22}>
      <Picture ref={parts.icon} name="icon" width={220} height={220} />
    </Inset>
    <Quiet text="102529" size={19} width={476} y={35} />
    <Name ref={parts.nameLabel} size={32} width={476} y={3} />
    <Body ref={parts.descLabel} size={21} smallest={16} width={460} height={56} y={-46} />
    <Line y={-108} height={44} gap={10}>
      <Picture of="clock" size={44} />
      <Snug ref={parts.leftTimeLabel} name="time" color="plain" size={28} width={180} />
      <Snug text={afterTime} color="quiet" size={22} width={200} />
    </Line>
    <Quiet text="102533" size={19} width={476} y={-160} />
    <Line bottom={24} height={78} gap={16}>
      {children}
    </Line>
  </Dialog>
)
