import { Node, picture, ref, Toggle, ToggleGroup } from '@/engine'
import { Shares, TabFronts } from '@/ui/controls'
import { type AnyRef, Box, type Holding } from './Box'
import type { Handler } from './buttons'
import { Paper } from './frames'
import { Picture, type PictureName } from './pictures'
import { Title, Value } from './texts'

interface Choice extends Holding {
  /** A text id. */
  text?: string
  icon?: PictureName
  /** Open at first. */
  on?: boolean
  /** Gets the toggle, then the handler's own text: `onSelect={on(MailPanel, 'show', 'battles')}`. */
  onSelect?: Handler
}

interface Tabbed extends Holding {
  tabs: readonly Node[]
  /** Gets the toggle that was tapped, after its own handler. */
  onSelect?: Handler
  /** Refers to the paper below the tabs. */
  contentRef?: AnyRef
}

/** Pixels from the upper edge of the tabs to that of the paper. */
const HEIGHT = 86
const GAP = 4

/**
 * A paper with tabs along its upper edge; the children stand on the paper:
 *
 *     <Tabs
 *       width={572}
 *       height={800}
 *       tabs={[
 *         <Tab text="102295" icon="tasks" on={true} onSelect={on(MailPanel, 'show', 'system')} />,
 *         <Tab text="102296" icon="tank" onSelect={on(MailPanel, 'show', 'battles')} />,
 *       ]}
 *     >
 *       <List width={544} height={690} />
 *     </Tabs>
 */
export function Tabs({
  tabs,
  onSelect,
  contentRef,
  width = 578,
  height = 700,
  children,
  ...place
}: Tabbed): Node {
  const row = ref(Node)
  const open = (end: string) => picture(`kit/tab_open${end}`)
  return (
    <Box name="tabs" {...place} width={width} height={height}>
      <Box ref={row} name="row" top={0} left={0} right={0} height={HEIGHT}>
        <ToggleGroup checkEvents={onSelect ? [onSelect] : []} />
        <Shares gap={GAP} />
        {tabs}
      </Box>
      <Paper top={HEIGHT} left={0} right={0} bottom={0} ref={contentRef}>
        {children}
      </Paper>
      <Box name="fronts" top={0} left={0} right={0} height={HEIGHT}>
        <TabFronts
          tabs={row}
          gap={GAP}
          middle={open('')}
          first={open('_first')}
          last={open('_last')}
          only={open('_only')}
        />
        {tabs.map(tab => {
          const front = tab.find('front')!
          front.removeFromParent()
          return front
        })}
      </Box>
    </Box>
  )
}

/** One of the `Tabs`; a `RedPoint` may stand on it. */
export function Tab({ text, icon, on: isOpen = false, onSelect, children, ...place }: Choice): Node {
  const open = ref(Node)
  return (
    <Box name="tab" {...place} height={HEIGHT}>
      <Toggle checkMark={open} isChecked={isOpen} checkEvents={onSelect ? [onSelect] : []} pressedScale={1} />
      <Picture of="kit/tab" top={0} left={0} right={0} height={98} name="resting">
        {icon && <Picture of={icon} top={10} size={46} />}
        <Title text={text} size={icon ? 21 : 26} left={7} right={7} top={icon ? 52 : 31} height={32} />
      </Picture>
      <Box name="front" height={HEIGHT}>
        <Picture ref={open} name="open" of="kit/tab_open" top={0} left={0} right={0}>
          {icon && <Picture of={icon} top={6} size={54} />}
          <Value text={text} size={icon ? 23 : 28} left={6} right={6} top={icon ? 58 : 28} height={34} />
        </Picture>
        {children}
      </Box>
    </Box>
  )
}

interface Segmented extends Holding {
  /** Gets the toggle that was tapped, after its own handler. */
  onSelect?: Handler
}

/** A second row of choices: one raised key in a groove. Its children are `Segment`s. */
export const Segments = ({ width = 540, onSelect, children, ...place }: Segmented): Node => (
  <Picture name="segments" {...place} of="kit/groove" width={width} height={50}>
    <Box name="keys" left={5} right={5} height={50}>
      <ToggleGroup checkEvents={onSelect ? [onSelect] : []} />
      {children}
      <Shares gap={2} />
    </Box>
  </Picture>
)

export function Segment({ text, on: isOpen = false, onSelect, children, ...place }: Choice): Node {
  const key = ref(Node)
  return (
    <Box name="segment" {...place} height={50}>
      <Toggle checkMark={key} isChecked={isOpen} checkEvents={onSelect ? [onSelect] : []} pressedScale={1} />
      <Title text={text} size={22} left={8} right={8} height={40} color="faint" outline={0} />
      <Picture ref={key} of="kit/groove_key" left={0} right={0} height={42} name="on">
        <Title text={text} size={22} left={8} right={8} height={36} y={2} />
      </Picture>
      {children}
    </Box>
  )
}
