import { GameConst } from '@/core/const'
import { Node, type Prefab, picture, prefab, SizeMode, Sprite } from '@/engine'
import { FireNode, FootNode } from '@/features/battle/display/markers'

/** A unit's picture ends at the lowest corner of its cell. */
export const Figure = ({ name, of, children }: { name: string; of: string; children?: unknown }): Node => (
  <Node name={name} anchorY={0} y={-GameConst.BH / 2}>
    <Sprite spriteFrame={picture(of)} sizeMode={SizeMode.Raw} trim={false} />
    {children}
  </Node>
)

/** A unit's model for battles, with its fire and foot points. The unit component shows the discs. */
export const fighter = (name: string): Prefab =>
  prefab(() => {
    const forward = name.endsWith('_down') ? 1 : -1
    return (
      <Node name={name}>
        <Node name="foot" x={-forward * 36} y={-forward * 26 - 14} angle={forward > 0 ? 180 : 0}>
          <FootNode />
        </Node>
        <Node name="discs" active={false}>
          <Sprite trim={false} />
        </Node>
        <Figure name="shadow" of={`army/${name}_shadow`} />
        <Figure name="figure" of={`army/${name}`} />
        <Node name="fireNode" x={forward * 38} y={forward * 27 + 26}>
          <FireNode />
        </Node>
      </Node>
    )
  })
