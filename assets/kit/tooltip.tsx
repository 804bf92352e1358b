import { Button, Layout, LayoutType, type Node, on } from '@/engine'
import { BaseUI } from '@/ui/base'
import { type AnyRef, Box, FILL, type Holding } from './Box'
import { Picture } from './pictures'

interface Card extends Holding {
  /** Refers to the card, for code that puts it beside something. */
  card: AnyRef
  /** The panel's component. */
  panel: unknown
}

/** The root of a panel that explains something: a card as high as its contents. A tap anywhere closes it. */
export const Tooltip = ({ name, card, panel, children }: Card): Node => (
  <Box name={name} {...FILL}>
    {panel}
    <Box name="around" top={-200} bottom={-200} left={-200} right={-200}>
      <Button clickEvents={[on(BaseUI, 'close')]} pressedScale={1} />
    </Box>
    <Picture name="card" ref={card} of="kit/bubble" width={540} height={160}>
      <Layout type={LayoutType.Vertical} paddingTop={28} paddingBottom={32} spacingY={8} fitHeight={true} />
      {children}
    </Picture>
  </Box>
)
