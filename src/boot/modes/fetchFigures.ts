import { TABLE } from '@/core/table'
import { GameTools } from '@/core/tools'
import { DATA } from '@/data'
import { assets, Prefab, picture, SpriteFrame } from '@/engine'

/** Asks for what stands on the player's island while the scene itself still loads, so that both arrive together. */
export function fetchFigures(): void {
  const { Armys, Buildings } = DATA.UserData
  const units = Armys.map(({ ArmyId }) => GameTools.getABTestModelData(ArmyId)?.model)
  const buildings = Buildings.map(({ BuildingId }) => TABLE.getTableDataById('building', BuildingId)?.prefab)
  for (const name of new Set(units)) if (name) fetchFigure(`ko_prefab/army/${name}`, `army/${name}`)
  for (const name of new Set(buildings))
    if (name) fetchFigure(`ko_prefab/building/${name}`, `image/building/${name}`)
}

/** After a failure the item that shows the figure asks again. */
function fetchFigure(prefab: string, image: string) {
  assets.load(prefab, Prefab, () => {})
  if (assets.has(image, SpriteFrame)) picture(image)
}
