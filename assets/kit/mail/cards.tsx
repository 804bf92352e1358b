// What mails and reports are made of.
import { Layout, LayoutType, type Node } from '@/engine'
import type { AnyRef, Holding } from '..'
import { Box, Grid, Picture, Ribbon } from '..'
import { WIDE } from './frame'

/** The width of what stands on a card. */
export const INNER = WIDE - 32

/** A plate as high as its children, which stand one below the other. */
export const Card = ({ gap = 10, children, ...place }: Holding & { gap?: number }): Node => (
  <Picture name="card" {...place} of="kit/row" width={WIDE}>
    <Layout type={LayoutType.Vertical} paddingTop={14} paddingBottom={22} spacingY={gap} fitHeight={true} />
    {children}
  </Picture>
)

export const Divider = (): Node => <Picture name="divider" of="kit/divider" width={INNER} height={4} />

/** Holds the cells that the code adds, five in a row. */
export const Cells = (place: Holding): Node => (
  <Grid name="cells" width={548} gap={12} scale={0.92} {...place} />
)

export const Heading = ({ text, textRef }: { text?: string; textRef?: AnyRef }): Node => (
  <Box name="heading" width={INNER} height={50}>
    <Ribbon text={text} textRef={textRef} width={300} scale={0.8} />
  </Box>
)
