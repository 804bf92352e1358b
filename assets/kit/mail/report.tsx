// Parts that several widgets of a report share.
import type { Node, Ref } from '@/engine'
import { Box, type Holding, Line, Picture, Snug } from '..'
import { INNER } from './cards'

/** The two banners of a result, of which the code shows one. */
export const Result = ({ win, lose, ...place }: Holding & { win: Ref<Node>; lose: Ref<Node> }): Node => (
  <Box name="result" width={INNER} height={84} {...place}>
    <Picture name="win" ref={win} of="kit/title" width={440} scale={0.85}>
      <Line>
        <Picture of="trophy" size={76} />
        <Snug text="101094" size={48} width={260} />
      </Line>
    </Picture>
    <Picture name="lose" ref={lose} of="kit/title_violet" width={440} scale={0.85} active={false}>
      <Line>
        <Picture of="plaster" size={68} />
        <Snug text="101095" size={48} width={260} />
      </Line>
    </Picture>
  </Box>
)
