// What the gift views share. The places are those on an `OfferStage`.
import { Label, Node, ref } from '@/engine'
import { OfferCountdown } from '@/features/gifts/widgets/OfferCountdown'
import { type AnyRef, Box, Chip, type Holding, Inset, Line, List, Ribbon } from '..'

/** The time that an offer still runs, in the upper left corner. `ref(OfferCountdown)` refers to it. */
export function Countdown({ showsDays = false, ...place }: Holding & { showsDays?: boolean }): Node {
  const [tag, time] = [ref(Node), ref(Label)]
  return (
    <Box name="countdown" width={300} height={30} left={24} top={16} {...place}>
      <OfferCountdown tag={tag} timeLabel={time} showsDays={showsDays} />
      <Chip ref={tag} textRef={time} left={0} active={false} />
    </Box>
  )
}

interface Strip {
  /** Refers to the node that holds the cells. */
  cells: AnyRef
}

/** The scale of a strip's cells, so that four fit. */
const IN_STRIP = 0.73

/** A pack's things on the stage's dark foot, beside the price. It scrolls when there are more than fit. */
export const RewardStrip = ({ cells }: Strip): Node => (
  <Box name="rewards" width={310} height={90} left={18} bottom={18}>
    <List contentRef={cells} across={true} gap={6} width={310 / IN_STRIP} height={108} scale={IN_STRIP} />
  </Box>
)

/** A pack's things on a field of their own, 160 high. */
export const RewardField = ({ cells, ...place }: Holding & Strip): Node => (
  <Inset width={536} height={160} {...place}>
    <Ribbon text="102202" color="violet" width={280} top={-20} />
    <Line name="rewards" ref={cells} gap={14} y={-14} />
  </Inset>
)
