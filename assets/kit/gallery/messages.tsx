import type { Node } from '@/engine'
import {
  Box,
  Bubble,
  Burst,
  Chip,
  CornerTag,
  CountBadge,
  Countdown,
  Level,
  Marquee,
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
  <Box width={604} height={170}>
    <RedPoint x={-284} y={56} />
    <CountBadge text={3} x={-246} y={56} />
    <CountBadge text="99+" x={-198} y={56} />
    <Level value={7} x={-146} y={56} />
    <PlayerLevel value={23} x={-96} y={56} />
    <Chip text={word('3 left')} x={-24} y={56} />
    <Timer text="02:14:36" x={100} y={56} />
    <Timer text={word('3 days')} red={true} x={234} y={56} />
    <Countdown text="07:42:19" x={-190} y={-8} />
    <Stars lit={3} x={-10} y={-8} />
    <CornerTag text={word('Best offer')} x={150} y={-8} />
    <Burst text="-60%" x={262} y={-20} />
  </Box>
)

/** What tells the player something. */
export const Messages = (): Node => (
  <Box width={604} height={420}>
    <Bubble tail="left" text={word('Two tanks make one better tank, Captain!')} x={-150} y={200} />
    <Bubble
      tail="up"
      title={word('Steel')}
      text={word('Made in the steel mill.')}
      x={150}
      y={190}
      width={240}
    />
    <Marquee text={word('Vera has found a legendary wind-up key!')} y={50} width={580} />
    <Toast text={word('Building finished')} icon="check" x={-140} y={-24} />
    <Toast text={word('Not enough steel')} icon="steel" color="red" x={160} y={-24} />
    <Ribbon text={word('Rewards')} x={-180} y={-110} />
    <Ribbon text={word('Season 2')} color="violet" brass={true} x={90} y={-110} width={220} />
    <WaitSign x={250} y={-130} />
  </Box>
)
