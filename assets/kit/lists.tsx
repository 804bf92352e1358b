import { Layout, LayoutType, Mask, Node as N, type Node, type Prefab, ref, ScrollView } from '@/engine'
import { EntryList } from '@/ui/lists/EntryList'
import { MList } from '@/ui/lists/MList'
import { type AnyRef, Box, FILL, type Holding } from './Box'
import type { Handler } from './buttons'
import { Picture, type PictureName } from './pictures'
import { Body, Name } from './texts'

interface Scrolled extends Holding {
  /** Between neighbours. */
  gap?: number
  /** Left free before the first and after the last row. */
  ends?: number
  /** Left free beside a grid, for the ink line of its outer cells. */
  sides?: number
  /** Runs from left to right. */
  across?: boolean
  /** Things side by side, as many as fit. */
  grid?: boolean
  /** Off where a list view or table places the children itself. */
  laidOut?: boolean
  /** Refers to the node that holds the rows. */
  contentRef?: AnyRef
  /** Gets the scroll view and what happened: 'scrolling', 'scroll-to-bottom' … */
  onScroll?: Handler
}

/** A list that scrolls. `ref(ScrollView)` refers to it; its children are the first rows, or the template of one. */
export function List({
  gap = 10,
  across = false,
  grid = false,
  ends = ROOM,
  sides = 0,
  laidOut = true,
  ...rest
}: Scrolled): Node {
  const { contentRef, onScroll, width = 544, height = 600, children, ...place } = rest
  const content = ref(N)
  const type = grid ? LayoutType.Grid : across ? LayoutType.Horizontal : LayoutType.Vertical
  return (
    <Box name="list" {...place} width={width} height={height}>
      <ScrollView
        content={content}
        horizontal={across}
        vertical={!across}
        scrollEvents={onScroll ? [onScroll] : []}
      />
      <Box name="view" {...FILL}>
        <Mask />
        <Box
          name="content"
          ref={contentRef ? [content, contentRef] : content}
          anchorX={across ? 0 : 0.5}
          anchorY={across ? 0.5 : 1}
          x={across ? -width / 2 : 0}
          y={across ? 0 : height / 2}
          width={width}
          height={height}
        >
          {laidOut && (
            <Layout
              type={type}
              spacingX={gap}
              spacingY={gap}
              paddingTop={across ? 0 : ends}
              paddingBottom={across ? 0 : ends}
              paddingLeft={across ? ends : sides}
              paddingRight={across ? ends : sides}
              fitWidth={across}
              fitHeight={!across}
            />
          )}
          {children}
        </Box>
      </Box>
    </Box>
  )
}

/** For the ink line of the first and the last row. */
const ROOM = 4

interface Long extends Holding {
  /** Between neighbours. */
  gap?: number
  /** Makes it a grid. */
  columns?: number
  /** Runs from left to right. */
  across?: boolean
  /** Why there is nothing in it: a text id, below an icon. */
  empty?: string
  emptyIcon?: PictureName
  /** 120 when left out; a low list needs a smaller one. */
  emptyIconSize?: number
  /** The template of a row or cell; it must have a size. A list as wide as its rows cuts off their ink line. */
  children: Node
}

/**
 * A list or grid that the code fills, of any length. `ref(EntryList)` refers to it:
 *
 *     <LongList ref={list} {...FILL} columns={5} empty="102429" emptyIcon="bag">
 *       <BagCell />
 *     </LongList>
 */
export function LongList({
  gap = 10,
  columns = 1,
  across,
  empty,
  emptyIcon,
  emptyIconSize = 120,
  ...rest
}: Long): Node {
  const { children: cell, width = 544, height = 600, ...place } = rest
  const [scroll, content, template, notice] = [ref(ScrollView), ref(N), ref(N), ref(N)]
  template.current = cell
  cell.active = false
  return (
    <Box name="list" {...place} width={width} height={height}>
      <EntryList
        scrollview={scroll}
        content={content}
        itemPrefabNode={template}
        emptyNode={notice}
        stepX={cell.width + gap}
        stepY={cell.height + gap}
        columns={columns}
      />
      <List
        name="scroll"
        ref={scroll}
        contentRef={content}
        {...FILL}
        width={width}
        height={height}
        across={across}
        laidOut={false}
      />
      <Box name="empty" ref={notice} active={false}>
        {emptyIcon && <Picture of={emptyIcon} size={emptyIconSize} y={emptyIconSize / 2 - 4} opacity={150} />}
        <Body text={empty} color="quiet" size={24} width={width - 80} height={70} y={emptyIcon ? -50 : 0} />
      </Box>
      {cell}
    </Box>
  )
}

/**
 * A few things that appear one after another. `ref(MList)` refers to it; `of` is the prefab of one, with a `MItemRender`
 * and the gap to the next as part of its size.
 */
export function ShortList({ of, across, ...rest }: Holding & { of: Prefab; across?: boolean }): Node {
  const scroll = ref(ScrollView)
  const { width = 544, height = 600, ...place } = rest
  return (
    <Box name="list" {...place} width={width} height={height}>
      <MList scrollView={scroll} itemRender={of} />
      <List name="scroll" ref={scroll} width={width} height={height} across={across} laidOut={false} />
    </Box>
  )
}

type RowColor = 'read' | 'own' | 'gold' | 'silver' | 'copper' | 'blue'

interface Plate extends Holding {
  color?: RowColor
  picture?: PictureName
  pictureRef?: AnyRef
  /** A text id, or for texts that the code sets, a reference. */
  title?: string
  titleRef?: AnyRef
  text?: string
  textRef?: AnyRef
  /** Kept free for the children, on the left and on the right. */
  indent?: number
  room?: number
}

/** A plate in a list: a picture, a name and a line below it, and on the right whatever the row is for. */
export function Row({ color, picture, pictureRef, title, titleRef, text, textRef, ...rest }: Plate): Node {
  const { indent, room = 150, width = 544, height = 92, children, ...place } = rest
  const hasPicture = picture !== undefined || pictureRef !== undefined
  const hasText = text !== undefined || textRef !== undefined
  const left = indent ?? (hasPicture ? 94 : 22)
  const words = { left, width: width - left - room, align: 'left' } as const
  return (
    <Picture name="row" {...place} of={color ? `kit/row_${color}` : 'kit/row'} width={width} height={height}>
      {hasPicture && <Picture of={picture} ref={pictureRef} name="picture" size={70} left={13} y={3} />}
      {(title !== undefined || titleRef) && (
        <Name text={title} ref={titleRef} {...words} y={hasText ? 17 : 3} />
      )}
      {hasText && <Body text={text} ref={textRef} {...words} size={20} smallest={16} height={26} y={-12} />}
      {children}
    </Picture>
  )
}
