/*
 * Draws a science as a cell with icon, name, level and progress, and separately the line that
 * tells what a donation gives. The cell passes references to its parts to `AllianceScienceItem`,
 * which fills and switches them. The gains line has no component of its own: its two numbers are
 * bound to whatever refs the caller passes.
 */
import { Button, Label, Node, on, ProgressBar, ref, Sprite } from '@/engine'
import { AllianceScienceItem } from '@/features/allianceScience/AllianceScienceItem'
import {
  type AnyRef,
  Body,
  Box,
  Column,
  type Holding,
  Line,
  NewTag,
  Picture,
  Progress,
  Quiet,
  Snug,
  Value,
} from '..'

/**
 * The veil of a locked cell uses this size too, so that it covers the whole cell.
 */
export const SCIENCE_CELL = { width: 164, height: 172 }

/** One alliance science. `ref(AllianceScienceItem)` refers to it; with `opens`, a tap opens its popup. */
export function ScienceCell({ opens, ...place }: Holding & { opens?: boolean }): Node {
  // The bar starts hidden, and the time label with it, since that label stands on the bar.
  const [icon, bar] = [ref(Sprite), ref(ProgressBar)]
  const [name, level, time] = [ref(Label), ref(Label), ref(Label)]
  // All three start hidden. The lock's veil comes after icon, name, level and bar and so dims
  // them, while the other two marks come later still and stay above it.
  const [lock, up, recommended] = [ref(Node), ref(Node), ref(Node)]
  // Without `opens` no button is made, so the cell merely shows the science.
  return (
    <Picture name="science" {...place} of="kit/row" {...SCIENCE_CELL}>
      <AllianceScienceItem
        icon={icon}
        labtips={name}
        labLevel={level}
        lockNode={lock}
        imgUp={up}
        imgTuijian={recommended}
        proess={bar}
        labLastTime={time}
      />
      {opens && <Button clickEvents={[on(AllianceScienceItem, 'onClickItem')]} />}
      <Picture ref={icon} width={84} height={84} y={39} />
      <Body ref={name} color="name" size={19} smallest={14} width={152} height={42} y={-28} />
      <Value name="level" ref={level} size={20} width={120} y={-60} />
      <Progress ref={bar} textRef={time} size="m" color="blue" width={136} y={10} active={false} />
      <Box name="lock" ref={lock} active={false}>
        <Picture of="kit/row_read" {...SCIENCE_CELL} opacity={140} />
        <Picture of="lock" size={52} x={32} y={14} />
      </Box>
      <Picture name="ready" ref={up} of="up" size={44} x={56} y={56} active={false} />
      <NewTag
        name="recommended"
        ref={recommended}
        text="alliance_science_recommended"
        x={-44}
        y={74}
        width={120}
        active={false}
      />
    </Picture>
  )
}

/** What one donation gives: experience for the science, and honour for the donor. */
export const DonationGains = ({
  expRef,
  honourRef,
  ...place
}: Holding & { expRef: AnyRef; honourRef: AnyRef }): Node => (
  <Column name="gains" gap={0} {...place}>
    <Quiet text="102561" />
    <Line gap={6} height={46}>
      <Picture of="flask" size={42} />
      <Snug name="exp" ref={expRef} color="plain" size={27} />
      <Node width={30} />
      <Picture of="honour" size={42} />
      <Snug name="points" ref={honourRef} color="plain" size={27} />
    </Line>
  </Column>
)
