// The pieces of what stands on the world map. Sizes are map pixels; the map is seen at 1.3 times that.
import { Layout, type Node, picture, type Ref, SizeMode, Sprite } from '@/engine'
import { groundAnchorY } from '@/ui/worldMap/showStanding'
import { type AnyRef, Box, type Holding } from '../Box'
import { Line } from '../lines'
import { Picture } from '../pictures'
import { Snug } from '../texts'

/** At this scale a city or a mine stays within its tile. */
export const TILE_FIT = 0.85

/** A picture with its ground on its place; without `of`, the code chooses it by `showStanding`. */
export function Standing({ of, ...place }: Holding & { of?: string }): Node {
  const frame = of ? picture(of) : null
  return (
    <Box anchorY={frame ? groundAnchorY(frame.originalSize) : 0.5} {...place}>
      <Sprite spriteFrame={frame} sizeMode={SizeMode.Raw} trim={false} />
    </Box>
  )
}

export const PeaceDome = (place: Holding): Node => (
  <Standing name="ShieldNode" {...place} anchorY={0.5} of="world/peace_dome" />
)

interface PlateLook extends Holding {
  textRef: AnyRef
  of?: `world/${string}`
  size?: number
}

/** A pill as wide as its words. */
export const Plate = ({ textRef, of = 'world/name_plate', size = 16, ...place }: PlateLook): Node => (
  <Picture {...place} of={of}>
    <Layout paddingLeft={12} paddingRight={12} fitWidth={true} />
    <Snug ref={textRef} size={size} width={340} y={1} />
  </Picture>
)

/** Whether a site or the throne can be attacked. */
export const StateLine = ({
  icon,
  label,
  ...place
}: Holding & { icon: Ref<Sprite>; label: AnyRef }): Node => (
  <Line gap={4} {...place}>
    <Picture ref={icon} width={26} height={26} />
    <Snug ref={label} size={16} width={160} />
  </Line>
)
