import { GameConst } from '@/core/const'
import { GameTools } from '@/core/tools'
import { DATA } from '@/data'
import { host, instantiate, Node } from '@/engine'
import { LoadManager } from '@/ui'
import { type Area, areaRow, SIDE } from './places'

const FOLDER = 'ko_prefab/unlockArea/UnlockArea'
/** Areas with a picture of their own: "Trees;809|Water;703". */
const OWN_PICTURES = 1016
const LAND = 1
const SEA = 0
const SCATTERED_TREES = 2

/** Builds the cover of a locked area, centred on the area's middle. */
export function coverOf(areaId: number): Node {
  const row = areaRow(areaId)
  const own = ownPictures().get(areaId)
  if (own) return placeholder(own)
  if (isSea(areaId)) return openSea()
  return row?.terrain_type === SCATTERED_TREES ? scatteredTrees(row) : placeholder('Trees')
}

export const isSea = (areaId: number): boolean => areaRow(areaId)?.terrain_type === SEA

export const openSea = (): Node => placeholder('Water')

const ownPictures = () =>
  new Map(
    GameTools.getDataConfigData(OWN_PICTURES)
      .split('|')
      .map(entry => entry.split(';'))
      .filter(([name, id]) => name && id)
      .map(([name, id]) => [Number(id), name!]),
  )

/** Returns an empty node that receives the prefab once it has loaded. */
function placeholder(name: string): Node {
  const node = new Node(name)
  LoadManager.loadPrefab(FOLDER + name, (_, prefab) => {
    if (prefab && node.isValid) node.addChild(instantiate(prefab))
  })
  return node
}

const between = (low: number, high: number) => low + host().random() * (high - low)

/** Builds a wood with a varied tree on each land cell and one shared ground shade. */
function scatteredTrees({ pos_x, pos_y, len_x, len_y }: Area): Node {
  const wood = new Node('wood')
  const shade = placeholder('Ground')
  shade.zIndex = 1
  wood.addChild(shade)
  const [wide, high] = [GameConst.BW / 2, GameConst.BH / 2]
  for (let cell = 0; cell < len_x * len_y; cell++) {
    const [right, left] = [cell % len_x, Math.floor(cell / len_x)]
    const [x, y] = [right - left, right + left]
    if (DATA.UserData.MapPoints.get(GameTools.getPosIdByMapPos(pos_x + x, pos_y + y)) !== LAND) continue
    const tree = placeholder('TreeSingle')
    tree.setPosition(x * wide + between(-20, 20), (SIDE - 1 - y) * high + between(-15, 15))
    tree.scale = between(0.3, 1)
    wood.addChild(tree)
  }
  return wood
}
