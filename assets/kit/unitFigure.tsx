import { Node, type Ref, SizeMode, Sprite } from '@/engine'
import { Fitted } from '@/ui/items/Fitted'

/** The sprite that `UpdateArmyIcon` fills, scaled to `size` on its longer side. */
export const UnitFigure = ({
  sprite,
  size,
  y = 2,
}: {
  sprite: Ref<Sprite>
  size?: number
  y?: number
}): Node => (
  <Node name="figure" y={y}>
    <Fitted size={size ?? 76} />
    <Node name="ArmyIcon">
      <Sprite ref={sprite} sizeMode={SizeMode.Trimmed} />
    </Node>
  </Node>
)
