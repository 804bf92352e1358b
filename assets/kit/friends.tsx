import { Label, Node, ref } from '@/engine'
import { FriendUnReadPoint } from '@/features/friends/FriendUnReadPoint'
import { Avatar } from '@/ui/widgets/Avatar'
import { Box, FILL } from './Box'
import type { Handler } from './buttons'
import { PlayerLevel } from './cells'
import { CountBadge } from './marks'
import { PlayerHead } from './playerHead'
import { Body, Name } from './texts'

/** Counts the waiting friend requests on the corner of the button that holds it. */
export function FriendRequestBadge(): Node {
  const [point, number] = [ref(Node), ref(Label)]
  return (
    <Box name="requestBadge" {...FILL}>
      <FriendUnReadPoint redPoint={point} redNum={number} />
      <CountBadge ref={point} textRef={number} />
    </Box>
  )
}

/** The left side of a `PlayerRow`: the references for its component, and the nodes for its plate. */
export function playerRowParts(width: number, onHead?: Handler) {
  const parts = { head: ref(Avatar), nameLabel: ref(Label), levelLabel: ref(Label), areaLabel: ref(Label) }
  const words = { left: 116, width, align: 'left' } as const
  const nodes = [
    <PlayerHead ref={parts.head} width={80} left={18} top={10} onClick={onHead} />,
    <PlayerLevel ref={parts.levelLabel} width={78} left={19} top={74} />,
    <Name ref={parts.nameLabel} name="name" {...words} top={12} />,
    <Body ref={parts.areaLabel} name="area" {...words} size={20} smallest={15} height={26} top={45} />,
  ]
  return { parts, nodes }
}
