/*
 * Describes how a city is drawn on the map. setUp dresses a newly fetched node once with its
 * picture and name label, while refresh runs again and again for what changes with time: shield,
 * badge, name colour, skin animation and fire. Both read the skin from the tile's own data.
 */
import { levelText } from '@/core/local'
import { TABLE } from '@/core/table'
import type { WorldMapEntityType } from '@/core/world'
import { DATA } from '@/data'
import { type Node, Sprite } from '@/engine'
import { applyOffset } from '@/ui/worldMap/rules'
import { showStanding, standOn } from '@/ui/worldMap/showStanding'
import type { TileEntity } from '@/ui/worldMap/TileEntity'
import type { TileView } from '../extensions'
import { PREFAB } from '../pools/config'
import type { WorldMapComponent } from '../scene/WorldMapComponent'
import { NameLabel } from './NameLabel'
import { WICity } from './WICity'

type City = TileEntity<WorldMapEntityType.City>

const FIRE = 'effect/prefab/Effect_zhucheng_fire'
const CASTLE_OFFSET = '10,10,1'
const BURNING = 2
const FEMALE = 2

export const cityView: TileView<WorldMapEntityType.City> = {
  prefab: () => PREFAB.city,

  setUp(node, tile, { model, pools, worldNode }) {
    const city = model.getCityInfoByTileId(tile.id)!
    const skin = skinOf(tile)
    // A skin with an animation doesn't count as still, so its city starts as the plain castle and
    // animateSkin swaps the picture later.
    const still = skin?.pic && !skin.anim ? skin : undefined
    const picture = node.find('MainPic')!
    // A node from the pool may still show its last city's animation, so both parts are set back.
    picture.active = true
    node.find('MainAnim')!.active = false
    applyOffset(picture, still?.world_offset ?? CASTLE_OFFSET)
    const face = `image/world_unit/castle_face_${city.gender === FEMALE ? 2 : 1}`
    showStanding(picture.getComponent(Sprite)!, still?.pic ?? face)
    // The area grows with the square of the side: an area of 4 gives a scale of 2.
    node.find('ShieldNode')!.scale = Math.sqrt(tile.tileArea)

    const label = pools.getNode(PREFAB.nameLabel)
    if (!label) return
    tile.labelNode = standOn(tile, label, worldNode.labelNode)
    label.getComponent(NameLabel)?.show(city)
  },

  refresh(node, tile, scene) {
    // A missing shield time becomes NaN, which is never greater, so the shield stays hidden.
    node.find('ShieldNode')!.active = Number(tile.extData.shieldTime) > DATA.ServerTime
    node.getComponent(WICity)?.UpdateItem(tile.extData)
    tile.labelNode?.getComponent(NameLabel)?.showSide()
    animateSkin(node, tile, scene)
    updateFire(tile, scene)
  },

  level: ({ extData, tileArea }) => ({
    label: 'playerLevelLabel',
    text: levelText(extData.level),
    y: tileArea > 1 ? -60 : -25,
  }),
}

const skinOf = ({ extData: { skinId = 0 } }: City) =>
  skinId > 0 ? TABLE.getTableDataById('skin', skinId) : undefined

/** The plain castle shows until the skin's animation has loaded. */
function animateSkin(node: Node, tile: City, { prefabs }: WorldMapComponent) {
  const skin = skinOf(tile)
  const holder = node.find('MainAnim')!
  // The holder's active state tells that the animation is in place. Until create returns a node,
  // each refresh asks again.
  const animation = skin?.anim && !holder.active && prefabs.create(skin.anim)
  if (!animation) return
  applyOffset(holder, skin.world_offset)
  holder.addChild(animation)
  holder.active = true
  node.find('MainPic')!.active = false
}

function updateFire(tile: City, { prefabs, worldNode }: WorldMapComponent) {
  const { fireState, fireTime } = tile.extData
  // The negated comparison also puts the fire out when its time is missing, as NaN fails every
  // comparison.
  if (fireState !== BURNING || !(Number(fireTime) > DATA.ServerTime)) {
    tile.effectNode?.destroy()
    tile.effectNode = undefined
    return
  }
  // A fire that already burns is kept, or each refresh would stack another.
  const fire = !tile.effectNode && prefabs.create(FIRE)
  if (fire) tile.effectNode = standOn(tile, fire, worldNode.effectsNode)
}
