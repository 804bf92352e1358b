import { UpdateSpriteFrameByWXUrl } from '@/core/sprite'
import { instantiate, Node, type Prefab, Sprite, type SpriteFrame, toLocal, toWorld } from '@/engine'

/** Over which unit of the column, counted from its leader, each member's head stands. */
const NodeHeaderIndex = [0, 2, 3, 4, 5]
const HeaderScale = 0.5
/** Pixels above the unit. */
const HeaderOffsetY = 50
const HeaderBorderOffset = HeaderOffsetY + 3
const NO_HEAD = 'UI/ko_common/player_default'

/** Heads and their borders lie in layers of their own, so that each kind is drawn at once. */
export interface HeadLayers {
  heads: Node
  borders: Node
}

interface Head {
  address: string
  border: Node
  avatar: Node
  loaded: boolean
}

/** The avatars of a rally's members over its marching column. */
export class RallyHeads {
  private readonly heads: Head[]
  private visible = false

  constructor(
    addresses: readonly string[],
    layers: HeadLayers,
    borderFrame: SpriteFrame,
    avatarPrefab: Prefab,
  ) {
    this.heads = addresses.map(address => {
      const [border, avatar] = [new Node('headerBorder'), instantiate(avatarPrefab)]
      border.addComponent(Sprite).spriteFrame = borderFrame
      border.scale = HeaderScale
      border.active = avatar.active = false
      layers.borders.addChild(border)
      layers.heads.addChild(avatar)
      return { address, border, avatar, loaded: false }
    })
  }

  show(visible: boolean): void {
    this.visible = visible
    for (const { border, avatar } of this.heads) border.active = avatar.active = visible
  }

  follow(column: Node, leaderIsFirst: boolean): void {
    if (!this.visible) return
    const units = column.children
    for (const [i, head] of this.heads.entries()) {
      const slot = NodeHeaderIndex[i]!
      const unit = units[leaderIsFirst ? slot : units.length - slot - 1]
      if (!unit) continue
      placeAbove(unit, head.border, HeaderOffsetY)
      placeAbove(unit, head.avatar, HeaderBorderOffset)
      if (!head.loaded)
        UpdateSpriteFrameByWXUrl(head.address, head.avatar.children[0]?.getComponent(Sprite), NO_HEAD)
      head.loaded = true
    }
  }

  destroy(): void {
    for (const { border, avatar } of this.heads) {
      border.destroy()
      avatar.destroy()
    }
  }
}

function placeAbove(unit: Node, node: Node, height: number) {
  const { x, y } = toLocal(node.parent!, toWorld(unit, { x: 0, y: 0 }))
  node.setPosition(x, y + height)
}
