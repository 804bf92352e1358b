import type { IconName } from '#/assets/art/icons/icons'
import { type Node, picture, SizeMode, Sprite, SpriteType } from '@/engine'
import { Box, type Holding } from './Box'

/** An icon by name, or any picture by its path. */
export type PictureName = IconName | `${string}/${string}`

const pathOf = (name: PictureName) => (name.includes('/') ? name : `icon/${name}`)

interface PictureLook extends Holding {
  /** Empty for one that the code chooses. */
  of?: PictureName
  /** The longer side. */
  size?: number
  /** False for one that the code chooses and that keeps its shape: its transparent edges count, too. */
  trim?: boolean
}

/** A picture in its own size, or scaled into another; one with borders stretches between them. */
export function Picture({ of, size, width, height, trim = true, children, ...place }: PictureLook): Node {
  const frame = of ? picture(pathOf(of)) : null
  const own = frame?.size ?? { width: 1, height: 1 }
  const scale = size ? size / Math.max(own.width, own.height) : 1
  const pinned = (a?: number, b?: number) => a !== undefined && b !== undefined
  return (
    <Box
      {...place}
      width={width ?? (pinned(place.left, place.right) ? undefined : own.width * scale)}
      height={height ?? (pinned(place.top, place.bottom) ? undefined : own.height * scale)}
    >
      <Sprite
        spriteFrame={frame}
        type={frame?.slice ? SpriteType.Sliced : SpriteType.Simple}
        sizeMode={SizeMode.Custom}
        trim={trim}
      />
      {children}
    </Box>
  )
}
