import { GameConst } from '@/core/const'
import { Node, type Prefab, picture, prefab, SizeMode, Sprite } from '@/engine'

/** The figure of a thing on the home grid, from its picture. Its node belongs in the middle of the thing's cells. */
export const standing = (path: string): Prefab =>
  prefab(() => {
    const frame = picture(path)
    const { width, height } = frame.originalSize
    // A picture is a little wider than the cells and ends at their lowest corner.
    const cells = Math.max(1, Math.round(width / GameConst.BW))
    return (
      <Node
        name={path.slice(path.lastIndexOf('/') + 1)}
        anchorY={height && (cells * GameConst.BH) / 2 / height}
      >
        <Sprite spriteFrame={frame} sizeMode={SizeMode.Raw} trim={false} />
      </Node>
    )
  })
