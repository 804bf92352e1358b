/*
 * Turns the player's armies and buildings into picture and prefab paths and requests them early,
 * without waiting for any result.
 */
import { TABLE } from '@/core/table'
import { GameTools } from '@/core/tools'
import { twinOf } from '@/core/tools/pictures/twins'
import { DATA } from '@/data'
import { assets, Prefab } from '@/engine'

/** Prefetches the island's figures in parallel with the scene. */
export function fetchFigures(): void {
  const { Armys, Buildings } = DATA.UserData
  const units = Armys.map(({ ArmyId }) => GameTools.getABTestModelData(ArmyId)?.model)
  const buildings = Buildings.map(({ BuildingId }) => TABLE.getTableDataById('building', BuildingId)?.prefab)
  // `buildings` has the order and length of `Buildings`, so `i` pairs an Id with its prefab. A
  // building without a table row yields undefined, which the next line filters out.
  const shown = Buildings.map(({ Id }, i) => buildings[i] && twinOf(`image/building/${buildings[i]}`, Id))
  assets.prefetchPictures([...within('army', units), ...new Set(shown.filter(path => path !== undefined))])
  // After a failure the item that shows the figure asks again.
  for (const path of [...within('ko_prefab/army', units), ...within('ko_prefab/building', buildings)])
    assets.load(path, Prefab, () => {})
}

/**
 * Drops repeated and missing names: 'army' with ['a', undefined, 'a'] gives ['army/a'].
 */
const within = (folder: string, names: (string | undefined)[]) =>
  [...new Set(names)].filter(Boolean).map(name => `${folder}/${name}`)
