/*
 * Lays out one character's row and wires it to `UserServerItem`. Each ref goes both to that
 * component and to the piece that shows the value, so the row itself sets no texts or pictures.
 */
import { Label, Node, ref } from '@/engine'
import { UserServerItem } from '@/features/account/servers/UserServerItem'
import { KeyButton } from '@/ui/controls'
import { Avatar } from '@/ui/widgets/Avatar'
import type { Holding } from './Box'
import type { Handler } from './buttons'
import { Picture } from './pictures'
import { PlayerHead } from './playerHead'
import { Name, Quiet, Value } from './texts'

interface Character extends Holding {
  /**
   * Without it the row gets no `KeyButton` at all and does not react to a press.
   */
  onClick?: Handler
  /** Kept free on the right, for the children. */
  room?: number
  /** The children that the row shows and hides. */
  parts?: { currMark: ReturnType<typeof ref<Node>>; BtnDelete: ReturnType<typeof ref<Node>> }
}

/** A character's head, name, level and server. `ref(UserServerItem)` refers to it. */
export function CharacterRow({
  onClick,
  room = 20,
  parts,
  width = 500,
  children,
  ...place
}: Character): Node {
  // `union` refers to the node, not to a sprite; its picture starts inactive.
  const [head, name, level, server, union] = [ref(Avatar), ref(Label), ref(Label), ref(Label), ref(Node)]
  // The head ends at 16 + 86 = 102, so texts from 116 clear it by 14. With the usual width and
  // room they are 500 - 116 - 20 = 364 wide.
  const words = { left: 116, width: width - 116 - room, align: 'left' } as const
  return (
    <Picture name="character" {...place} of="kit/row" width={width} height={120}>
      <UserServerItem
        Icon={head}
        LabName={name}
        LabLevel={level}
        LabServer={server}
        UnionIconNode={union}
        {...parts}
      />
      {onClick && <KeyButton clickEvents={[onClick]} />}
      <PlayerHead ref={head} width={86} left={16} y={3} />
      <Picture name="union" ref={union} of="crestAnchor" size={36} left={74} y={-24} active={false} />
      <Name ref={name} name="name" {...words} y={32} />
      <Value ref={level} name="level" {...words} size={22} y={2} />
      <Quiet ref={server} name="server" {...words} y={-25} />
      {children}
    </Picture>
  )
}
