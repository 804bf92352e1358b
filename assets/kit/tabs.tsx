import { Node, ref, Toggle, ToggleGroup } from '@/engine'
import { Box, type Holding } from './Box'
import type { Handler } from './buttons'
import { Picture, type PictureName } from './pictures'
import { Title, Value } from './texts'

interface Choices extends Holding {
  /** Gets the toggle that was tapped, then the handler's own text. */
  onSelect?: Handler
}

interface Choice extends Holding {
  /** A text id. */
  text?: string
  icon?: PictureName
  /** Open at first. */
  on?: boolean
  /** Gets the toggle, then the handler's own text: `onSelect={on(MailPanel, 'show', 'battles')}`. */
  onSelect?: Handler
}

/** Gives each child its share of the width. */
function share(children: unknown, width: number, gap: number): Node[] {
  const nodes = [children].flat(9).filter((child): child is Node => child instanceof Node)
  const each = (width - gap * (nodes.length - 1)) / nodes.length
  nodes.forEach((node, place) => {
    node.width = each
    node.x = place * (each + gap) + each / 2 - width / 2
  })
  return nodes
}

/**
 * Tabs on the upper edge of a paper; the paper's top stands 86 below theirs:
 *
 *     <Tabs width={572} top={0}>
 *       <Tab text="mail_system" icon="tasks" on={true} onSelect={on(MailPanel, 'show', 'system')} />
 *       <Tab text="mail_battles" icon="tank" onSelect={on(MailPanel, 'show', 'battles')} />
 *     </Tabs>
 */
export const Tabs = ({ width = 572, onSelect, children, ...place }: Choices): Node => (
  <Box name="tabs" {...place} width={width} height={86}>
    <ToggleGroup checkEvents={onSelect ? [onSelect] : []} />
    {share(children, width, 4)}
  </Box>
)

/** One of the `Tabs`; a `RedPoint` may stand on it. */
export function Tab({ text, icon, on: isOpen = false, onSelect, children, ...place }: Choice): Node {
  const open = ref(Node)
  return (
    <Box name="tab" {...place} height={86}>
      <Toggle
        checkMark={open}
        isChecked={isOpen}
        checkEvents={onSelect ? [onSelect] : []}
        pressedScale={1}
      />
      <Picture of="kit/tab" top={0} left={0} right={0} height={98} name="resting">
        {icon && <Picture of={icon} top={12} size={48} />}
        <Title text={text} size={icon ? 21 : 26} left={7} right={7} top={icon ? 56 : 31} height={32} />
      </Picture>
      <Picture ref={open} name="open" of="kit/tab_open" top={0} left={0} right={0} height={90}>
        {icon && <Picture of={icon} top={6} size={54} />}
        <Value text={text} size={icon ? 23 : 28} left={6} right={6} top={icon ? 58 : 28} height={34} />
      </Picture>
      {children}
    </Box>
  )
}

/** A second row of choices: one raised key in a groove. */
export const Segments = ({ width = 540, onSelect, children, ...place }: Choices): Node => (
  <Picture name="segments" {...place} of="kit/groove" width={width} height={50}>
    <ToggleGroup checkEvents={onSelect ? [onSelect] : []} />
    {share(children, width - 10, 2)}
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
