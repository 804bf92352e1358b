import type { Node } from '@/engine'
import {
  Box,
  Bubble,
  Chip,
  CornerTag,
  CountBadge,
  Discount,
  Level,
  Line,
  Multiple,
  PlayerLevel,
  RedPoint,
  Ribbon,
  Stars,
  Timer,
  Toast,
  WaitSign,
} from '..'
import { word } from './words'

/** Small signs on other things. */
export const Marks = (): Node => (
  <Box width={604} height={190}>
    <Line gap={14} y={70}>
      <RedPoint x={0} />
      <CountBadge text={3} x={0} />
      <CountBadge text="99+" x={0} />
      <Level value={7} />
      <PlayerLevel value={23} />
      <Chip text={word('3 left')} x={0} />
      <Stars lit={3} />
    </Line>
    <Line gap={30} y={12}>
      <Timer text="02:14:36" />
      <Timer text={word('3 days')} red={true} />
    </Line>
    <CornerTag text={word('Best offer')} x={-110} y={-54} />
    <Discount text="-60%" x={40} y={-50} />
    <Multiple text="×2" x={130} y={-50} />
  </Box>
)

/** What tells the player something. */
export const Messages = (): Node => (
  <Box width={604} height={430}>
    <Bubble tail="left" text={word('Two tanks make one better tank, Captain!')} x={-150} y={205} />
    <Bubble
      tail="up"
      title={word('Steel')}
      text={word('Made in the steel mill.')}
      x={150}
      y={195}
      width={250}
    />
    <Toast text={word('Building finished')} icon="check" y={23} />
    <Toast text={word('Not enough steel')} icon="steel" color="red" y={-49} />
    <Ribbon text={word('Rewards')} x={-180} y={-135} />
    <Ribbon text={word('Season 2')} color="violet" brass={true} x={80} y={-135} width={220} />
    <WaitSign x={240} y={-45} scale={0.8} />
  </Box>
)
