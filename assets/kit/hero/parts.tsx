// Small pieces that several hero panels share.
import shardIcon from '#/assets/ko_prefab/item/heroPatchIcon'
import { instantiate, Label, Mask, Node, ProgressBar, ref } from '@/engine'
import { Bust } from '@/features/heroes/widgets/Bust'
import { ShardPurse } from '@/features/heroes/widgets/ShardPurse'
import { StepBar } from '@/features/heroes/widgets/StepBar'
import { HeroPatchIconComponent } from '@/ui/items/HeroPatchIconComponent'
import {
  type AnyRef,
  Box,
  GoButton,
  type Handler,
  type Holding,
  Line,
  Picture,
  type PictureName,
  Progress,
  Row,
  Snug,
  Title,
} from '..'
import { Thing } from '../things'

/** War, defence and command. */
export const STATS: { icon: PictureName; text: string }[] = [
  { icon: 'missile', text: 'hero_UI027' },
  { icon: 'armour', text: 'hero_UI028' },
  { icon: 'squad', text: 'hero_UI029' },
]

/** A hero's bust, cut off at the edges of the piece; its middle stands `lift` above the lower one. `ref(Bust)` refers to it. */
export const BustWindow = ({
  size = 1,
  lift = 200,
  ...place
}: Holding & { size?: number; lift?: number }): Node => (
  <Box name="bustWindow" {...place}>
    <Mask />
    <Box name="bustNode" bottom={lift} scale={size}>
      <Bust />
    </Box>
  </Box>
)

/** `ref(StepBar)` refers to it. */
export function Steps({
  width = 254,
  color = 'yellow',
  ...place
}: Holding & { color?: 'yellow' | 'blue' }): Node {
  const [bar, label, marks, mark] = [ref(ProgressBar), ref(Label), ref(Node), ref(Node)]
  return (
    <Box name="steps" {...place} width={width} height={30}>
      <StepBar bar={bar} label={label} marks={marks} mark={mark} />
      <Progress ref={bar} width={width} color={color} />
      <Box ref={marks} name="marks" x={3 - width / 2} />
      <Picture ref={mark} of="kit/white" width={3} height={22} opacity={130} active={false} />
      <Title ref={label} size={21} width={width - 20} y={1} />
    </Box>
  )
}

interface Shards extends Holding {
  /** Shows the number of the hero's own shards beside the icon. */
  counted?: boolean
  /** Refers to a label elsewhere that tells the common shards. */
  common?: AnyRef
}

/** A hero's shard. `ref(ShardPurse)` refers to it. */
export function Shard({ width = 56, counted, common, ...place }: Shards): Node {
  const [icon, own] = [ref(HeroPatchIconComponent), ref(Label)]
  return (
    <Line name="shards" {...place} height={width}>
      <ShardPurse icon={icon} own={counted ? own : null} common={common ?? null} />
      <Box width={width} height={width}>
        <Box ref={icon} scale={width / 99}>
          {instantiate(shardIcon)}
        </Box>
      </Box>
      {counted && <Snug ref={own} size={27} width={100} />}
    </Line>
  )
}

/** An icon and a number or short text beside it. `ref(Label)` refers to the text. */
export const Held = ({
  icon,
  onPaper,
  ...place
}: Holding & { icon: PictureName; onPaper?: boolean }): Node => (
  <Line name="held" height={44} {...place}>
    <Picture of={icon} size={44} />
    <Snug size={onPaper ? 23 : 27} width={190} {...(onPaper && { color: 'plain', outline: 0 })} />
  </Line>
)

interface Way extends Holding {
  icon: PictureName
  /** Text ids, of the place and of the button. */
  title: string
  go?: string
  onClick: Handler
}

/** A row that leads to where something can be had. */
export const Route = ({ icon, title, go = '102385', onClick, ...place }: Way): Node => (
  <Row {...place} picture={icon} title={title} width={510} room={160}>
    <GoButton name="go" text={go} size="s" right={16} y={3} onClick={onClick} />
  </Row>
)

/** Two item cells with room for their names, and an arrow from the first to the second. */
export const Becomes = ({ from, to, ...place }: Holding & { from: AnyRef; to: AnyRef }): Node => (
  <Box {...place} width={440} height={170}>
    <Thing ref={from} width={112} x={-130} y={28} />
    <Picture of="next" size={60} y={28} />
    <Thing ref={to} width={112} x={130} y={28} />
  </Box>
)
