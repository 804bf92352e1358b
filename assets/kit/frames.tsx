import {
  BlockInput,
  Component,
  Layout,
  LayoutType,
  Node as N,
  type Node,
  picture,
  type Ref,
  ref,
} from '@/engine'
import { StackedWindow } from '@/ui/frame/StackedWindow'
import { type AnyRef, Box, FILL, type Holding, type Place } from './Box'
import { CloseButton, type Handler, SignButton } from './buttons'
import { Line } from './lines'
import { Picture, type PictureName } from './pictures'
import { Snug } from './texts'

/** Far enough to cover the screen also while the panel is at half its size. */
const BEYOND = { top: -800, bottom: -800, left: -400, right: -400 }

/** Dims what lies behind a dialog, and takes its touches. */
export const Veil = (place: Holding): Node => (
  <Picture name="veil" {...BEYOND} {...place} of="kit/veil">
    <BlockInput />
  </Picture>
)

/** The blue ground behind a whole screen. It also covers the strip that a panel leaves free for a notch. */
export const Ground = (): Node => <Picture name="ground" {...FILL} top={-80} of="kit/ground" />

/** The sheet on which contents stand. */
export const Paper = (place: Holding): Node => <Picture name="paper" {...place} of="kit/paper" />

/** A field on the paper, for what belongs together. */
export const Inset = (place: Holding): Node => <Picture name="inset" {...place} of="kit/paper_inset" />

interface Titled extends Holding {
  /** A text id; titles that the code sets have none. */
  title?: string
  titleRef?: AnyRef
  /** Stands before the title. */
  icon?: PictureName
  /** For code that chooses the icon, or hides it. */
  iconRef?: AnyRef
}

const PLATES = { red: 'title', small: 'title_small', violet: 'title_violet' } as const

interface PlateLook extends Titled {
  color?: keyof typeof PLATES
}

/** The enamel plate of a title. */
export function TitlePlate({
  title,
  titleRef,
  icon,
  iconRef,
  color = 'red',
  width = 500,
  ...rest
}: PlateLook): Node {
  const of = `kit/${PLATES[color]}` as const
  const own = picture(of).size.height
  const { height = own, ...place } = rest
  const scale = height / own
  const room = width / scale - own * 1.05 - (icon || iconRef ? own : 0)
  return (
    <Box name="title" {...place} width={width} height={height}>
      <Picture of={of} width={width / scale} scale={scale} name="plate">
        <Line gap={6} y={-1}>
          {icon && <Picture of={icon} size={own * 0.94} angle={8} />}
          {iconRef && <Picture ref={iconRef} width={own * 0.94} height={own * 0.94} angle={8} />}
          <Snug text={title} ref={titleRef} size={own * 0.56} width={room} name="words" />
        </Line>
      </Picture>
    </Box>
  )
}

interface Frame extends Titled {
  color?: 'red' | 'violet'
  /** Without a close button the player has to answer. */
  close?: boolean
  closeRef?: AnyRef
  /** Runs in place of closing the panel. */
  onClose?: Handler
  /** The frame with all that it holds. */
  frameRef?: Place['ref']
  /** As high as its contents, which stand one below the other. */
  fit?: boolean
  /** Between contents of a dialog that fits. */
  gap?: number
  /** Where the contents stand: the paper, or without one the whole frame. */
  contentRef?: Place['ref']
}

/** Between a dialog's edges and its paper. */
const SIDE = 18
const FOOT = 22

/** The box of a dialog, without the veil behind it. */
export function DialogBox({
  title,
  titleRef,
  icon,
  color,
  close = true,
  closeRef,
  fit,
  ...rest
}: Frame): Node {
  const { onClose, frameRef, contentRef, width = 576, height = 700, gap = 18, children, ...place } = rest
  const isSmall = width <= 480
  const top = isSmall ? 47 : 55
  const paper = fit ? { width: width - 2 * SIDE } : { top, left: SIDE, right: SIDE, bottom: FOOT }
  return (
    <Picture name="frame" {...place} of="kit/frame" width={width} height={height} ref={frameRef}>
      <BlockInput />
      {fit && <Layout type={LayoutType.Vertical} paddingTop={top} paddingBottom={FOOT} fitHeight={true} />}
      <Paper {...paper} ref={contentRef}>
        {fit && (
          <Layout
            type={LayoutType.Vertical}
            paddingTop={24}
            paddingBottom={24}
            spacingY={gap}
            fitHeight={true}
          />
        )}
        {children}
      </Paper>
      <TitlePlate
        title={title}
        titleRef={titleRef}
        icon={icon}
        color={color ?? (isSmall ? 'small' : 'red')}
        top={isSmall ? -32 : -37}
        width={width * 0.78}
        height={isSmall ? 70 : 82}
      />
      {close && <CloseButton top={-20} right={-10} ref={closeRef} onClick={onClose} />}
    </Picture>
  )
}

/**
 * The root of a panel that stands in a box over the game. Components among the children join the root, where panels
 * belong; the other children stand on the paper, whose middle is their origin:
 *
 *     <Dialog name="FreeGoldPanel" title="102054" width={560} height={620}>
 *       <FreeGoldPanel amount={amount} />
 *       <TextButton text="102156" bottom={24} onClick={on(FreeGoldPanel, 'take')} />
 *     </Dialog>
 */
export function Dialog({ name, ref: root, active, frameRef, contentRef, children, ...box }: Frame): Node {
  const [components, contents] = apart(children)
  const [veil, frame, content] = [ref(N), ref(N), ref(N)]
  return (
    <Box name={name} ref={root} active={active} {...FILL}>
      {components}
      <StackedWindow frame={frame} veil={veil} parts={[frame]} content={content} />
      <Veil ref={veil} />
      <DialogBox {...box} frameRef={both(frame, frameRef)} contentRef={both(content, contentRef)}>
        {contents}
      </DialogBox>
    </Box>
  )
}

interface Whole extends Frame {
  /** Adds a back button, for a player who came from another panel. */
  onBack?: Handler
}

/** The root of a panel that fills the screen, in the same way as `Dialog`. On tablets it stays as wide as a phone. */
export function Screen({
  title,
  titleRef,
  icon,
  iconRef,
  color,
  close = true,
  closeRef,
  onBack,
  ...rest
}: Whole): Node {
  const { onClose, frameRef, contentRef, children, ...place } = rest
  const [components, contents] = apart(children)
  const [phone, content] = [ref(N), ref(N)]
  return (
    <Box {...FILL} {...place}>
      <BlockInput />
      {components}
      <StackedWindow parts={[phone]} content={content} titleEnd={104} />
      <Ground />
      <Box name="phone" ref={phone} width={640} top={0} bottom={0} aboveHomeLine={true}>
        <Picture name="frame" of="kit/frame" top={70} left={14} right={14} bottom={14} ref={frameRef}>
          <Box name="content" top={66} left={17} right={17} bottom={17} ref={both(content, contentRef)}>
            {contents}
          </Box>
        </Picture>
        <TitlePlate
          title={title}
          titleRef={titleRef}
          icon={icon}
          iconRef={iconRef}
          color={color}
          top={22}
          width={onBack ? 472 : 500}
        />
        {close && <CloseButton top={28} right={12} ref={closeRef} onClick={onClose} />}
        {onBack && <SignButton sign="back" top={28} left={12} onClick={onBack} />}
      </Box>
    </Box>
  )
}

const both = (own: Ref<Node>, given?: Place['ref']) => (given ? [own, given].flat() : own)

function apart(children: unknown): [components: Component[], contents: unknown[]] {
  const all = [children].flat(9)
  const isComponent = (child: unknown): child is Component => child instanceof Component
  return [all.filter(isComponent), all.filter(child => !isComponent(child))]
}
