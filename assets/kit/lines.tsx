import { Layout, LayoutType, type Node } from '@/engine'
import { Box, type Holding } from './Box'

interface Lined extends Holding {
  /** Between neighbours. */
  gap?: number
}

/** Things side by side, centred as one; hidden ones leave no hole. */
export const Line = ({ gap = 8, children, ...place }: Lined): Node => (
  <Box {...place}>
    <Layout type={LayoutType.Horizontal} spacingX={gap} fitWidth={true} />
    {children}
  </Box>
)

/** Things one below the other. */
export const Column = ({ gap = 8, children, ...place }: Lined): Node => (
  <Box {...place}>
    <Layout type={LayoutType.Vertical} spacingY={gap} fitHeight={true} />
    {children}
  </Box>
)

/** Things one below the other, at even distances over its whole height. */
export const Spread = ({ gap = 0, children, ...place }: Lined): Node => (
  <Box {...place}>
    <Layout type={LayoutType.Vertical} spacingY={gap} spread={true} />
    {children}
  </Box>
)

/** Rows of things of one size, as many side by side as fit into `width`; it grows downwards. */
export const Grid = ({ gap = 14, children, ...place }: Lined): Node => (
  <Box anchorY={1} {...place}>
    <Layout type={LayoutType.Grid} spacingX={gap} spacingY={gap} fitHeight={true} />
    {children}
  </Box>
)
