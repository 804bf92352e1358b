// The parts that the views of the activity hub share.
import Cell from '#/assets/ko_prefab/item/PropItem'
import { turn } from '#/assets/motion/clips'
import { Animation, Button, Label, Node, on, ProgressBar, ref, Sprite } from '@/engine'
import { ActivityBanner, TargetRow } from '@/features/activities'
import {
  type AnyRef,
  Body,
  Box,
  ClaimButton,
  FILL,
  GoButton,
  type Handler,
  type Holding,
  IconButton,
  Inset,
  Line,
  Name,
  Picture,
  Progress,
  Quiet,
  Text,
  Title,
  Value,
} from '..'

/** The width of everything in a view. */
export const WIDTH = 554
const HEIGHTS = { banner: 230, poster: 520 }
/** Where the texts stand. Words that a banner has alone take the room of both. */
const WORDS = {
  banner: {
    title: { size: 34, top: 18 },
    text: { size: 21, smallest: 19, top: 62, height: 74 },
  },
  poster: {
    title: { size: 44, top: 18 },
    text: { size: 24, smallest: 22, top: 68, height: 96 },
  },
  alone: {
    title: { size: 44, top: 86 },
    text: { size: 28, smallest: 22, top: 30, height: 170 },
  },
}
const MARGIN = 12
const PERIOD_LINE = 24
/** Where the contents below a banner or poster begin, from the view's upper edge. */
export const BELOW = { banner: HEIGHTS.banner + MARGIN + 8, poster: HEIGHTS.poster + MARGIN + 8 }

/** The root of a view: it fills the hub's paper, which is 578 × 835 at least. */
export const Page = (place: Holding): Node => <Box {...FILL} {...place} />

interface BannerLook extends Holding {
  /** A banner has its words on the left; a poster is taller and has them above its picture. */
  shape?: keyof typeof HEIGHTS
  /** For a view without a server activity: the name of its pictures. */
  look?: string
  /** Text ids, in place of all texts that the activity has. */
  title?: string
  text?: string
  /** Stands in the strip of the period. */
  note?: string
  /** Lines of the period. */
  periodLines?: number
}

/** The head of a view. `ref(ActivityBanner)` refers to it; its children stand on the picture. */
export function Banner({
  shape = 'banner',
  look,
  title,
  text,
  note,
  periodLines = 1,
  children,
  ...place
}: BannerLook): Node {
  const [picture, titleRef, desc, strip, period] = [
    ref(Sprite),
    ref(Label),
    ref(Label),
    ref(Node),
    ref(Label),
  ]
  const size = { width: WIDTH, height: HEIGHTS[shape] }
  const [isPoster, isWorded] = [shape === 'poster', (title ?? text) !== undefined]
  const words = isPoster ? { width: 430 } : ({ width: 316, left: 22, align: 'left' } as const)
  const places = WORDS[!isPoster && isWorded && !(title && text) ? 'alone' : shape]
  return (
    <Box name="banner" top={MARGIN} {...place} {...size}>
      <ActivityBanner
        bgSprite={picture}
        titleLabel={titleRef}
        descLabel={desc}
        timeNode={strip}
        timeLabel={period}
        shape={shape}
        isWorded={isWorded}
      />
      <Picture ref={picture} of={look ? `activity/${look}_${shape}` : undefined} {...size} />
      <Title name="bannerTitle" ref={titleRef} text={title} {...words} {...places.title} />
      <Text name="bannerText" ref={desc} text={text} {...words} font="body" {...places.text} />
      <Picture
        ref={strip}
        name="period"
        of="kit/chip"
        width={WIDTH - 36}
        height={PERIOD_LINE * periodLines + 6}
        bottom={12}
        active={note !== undefined}
      >
        <Title
          ref={period}
          text={note}
          size={18}
          width={WIDTH - 60}
          height={PERIOD_LINE * periodLines}
          outline={0}
          y={1}
        />
      </Picture>
      {children}
    </Box>
  )
}

const rowParts = () => ({
  titleLabel: ref(Label),
  progressLabel: ref(Label),
  progressBar: ref(ProgressBar),
  rewardLayoutNode: ref(Node),
  cellPrefab: Cell,
  getButton: ref(Button),
  goButton: ref(Node),
  markLabel: ref(Label),
})

interface RowOf extends Holding {
  /** For a subclass of `TargetRow`: `row={parts => <ActivityTaskItem {...parts} />}`. */
  row?: (parts: ReturnType<typeof rowParts>) => unknown
  /** Above the progress: a text id. */
  caption?: string
}

/** The row of a target, as the template of a `LongList`. It has room for four rewards. */
export function TargetPlate({
  row = parts => <TargetRow {...parts} />,
  caption,
  width = WIDTH - 8,
  height = 132,
}: RowOf): Node {
  const parts = rowParts()
  // On a low row all that stands below the title is smaller.
  const scale = height / 132
  const side = { width: 170, right: 16 - 85 * (1 - scale), scale }
  return (
    <Picture name="target" of="kit/row" width={width} height={height}>
      {row(parts)}
      <Name
        ref={parts.titleLabel}
        name="title"
        size={23}
        width={width - (caption ? 220 : 36)}
        left={18}
        top={8}
        align="left"
      />
      {caption && <Quiet text={caption} size={19} {...side} y={39 * scale} />}
      <Line
        ref={parts.rewardLayoutNode}
        name="rewards"
        anchorX={0}
        x={18 - width / 2}
        y={-14}
        scale={(height - 34) / 132}
      />
      <Progress
        ref={parts.progressBar}
        textRef={parts.progressLabel}
        size="m"
        onPaper={true}
        {...side}
        y={13 * scale}
      />
      <ClaimButton
        name="claim"
        ref={parts.getButton}
        size="s"
        {...side}
        y={-28 * scale}
        onClick={on(TargetRow, 'onReceiveClick')}
      />
      <GoButton
        name="go"
        ref={parts.goButton}
        size="s"
        {...side}
        y={-28 * scale}
        onClick={on(TargetRow, 'onJumpToClick')}
      />
      <Value ref={parts.markLabel} name="mark" color="quiet" size={23} {...side} y={-26 * scale} />
    </Picture>
  )
}

/** The turning light behind something that waits to be claimed. */
export const Glow = ({ width = 150, ...place }: Holding): Node => (
  <Picture name="glow" {...place} of="kit/rays" size={width}>
    <Animation defaultClip={turn('glow')} playOnLoad={true} />
  </Picture>
)

/** The key on a banner's corner that explains the activity. */
export const InfoButton = ({ onClick }: { onClick: Handler }): Node => (
  <IconButton name="info" icon="info" color="cream" top={12} right={12} onClick={onClick} />
)

interface Explained extends Holding {
  text?: string
  textRef?: AnyRef
}

/** What stands below a poster: a few sentences, and the children in a line of buttons below them. */
export const PosterFoot = ({ text, textRef, children, ...place }: Explained): Node => (
  <Box name="foot" {...place} {...FILL} top={BELOW.poster}>
    <Inset width={WIDTH} top={4} bottom={118}>
      <Body text={text} ref={textRef} size={25} width={WIDTH - 56} height={150} />
    </Inset>
    <Line bottom={22} height={78} gap={16}>
      {children}
    </Line>
  </Box>
)
