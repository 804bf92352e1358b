/*
 * Shows two amounts side by side over a progress bar. `Need` only lays them out and hands their
 * refs to `NeedBar`, together with the colour for a shortage.
 */
import { Color, Label, type Node, ProgressBar, ref } from '@/engine'
import { NeedBar } from '@/ui/items/NeedBar'
import { Progress } from './amounts'
import { Box, type Sized } from './Box'
import { Line } from './lines'
import { Snug } from './texts'

interface Needed extends Sized {
  /** The colour of an amount that isn't enough. */
  shortage?: string
}

/** Held against needed, on a bar. `ref(NeedBar)` refers to it. */
export function Need({ width = 260, shortage = 'fa582b', ...place }: Needed): Node {
  // Made on each call, so several bars on one screen stay apart. Each label gets half the width,
  // 130 of the usual 260.
  const [have, need, bar] = [ref(Label), ref(Label), ref(ProgressBar)]
  return (
    <Box name="need" {...place} width={width} height={30}>
      <NeedBar Label1={have} Label2={need} bar={bar} shortage={Color.fromHex(shortage)} />
      <Progress ref={bar} width={width} color="blue" />
      <Line gap={0} y={1}>
        <Snug name="Label1" ref={have} size={22} outline={0.2} width={width / 2} />
        <Snug name="Label2" ref={need} size={22} outline={0.2} width={width / 2} />
      </Line>
    </Box>
  )
}
