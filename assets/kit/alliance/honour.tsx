import { GameDefine } from '@/core/const'
import type { Node } from '@/engine'
import { type AnyRef, Box, type Handler, type Holding, IconButton, Picture, Progress, Quiet, Title } from '..'
import { Landing } from '../hud/purse'

interface Counter extends Holding {
  /** Refers to the number's label. */
  amountRef: AnyRef
}

/** The player's honour. Honour that he gains flies to it. */
export const HonourPurse = ({ amountRef, children, ...place }: Counter): Node => (
  <Picture name="honour" {...place} of="kit/purse" width={140}>
    <Title name="amount" ref={amountRef} size={23} width={90} x={14} />
    <Landing kind={GameDefine.ResourceType.Honor} of="honour" x={-58} />
    {children}
  </Picture>
)

interface Day extends Counter {
  barRef: AnyRef
  /** Refers to the label on the bar. */
  progressRef: AnyRef
  infoRef: AnyRef
  onInfo: Handler
}

/** The honour that the player has, and how much of today's limit he has earned. */
export const HonourToday = ({ amountRef, barRef, progressRef, infoRef, onInfo, ...place }: Day): Node => (
  <Box name="honourToday" {...place} width={516} height={64}>
    <HonourPurse amountRef={amountRef} left={12} />
    <Quiet text="102550" size={19} width={270} x={48} y={19} />
    <Progress
      ref={barRef}
      textRef={progressRef}
      color="yellow"
      size="m"
      onPaper={true}
      width={270}
      x={48}
      y={-11}
    />
    <IconButton name="honourInfo" ref={infoRef} icon="info" color="cream" right={0} onClick={onInfo} />
  </Box>
)
