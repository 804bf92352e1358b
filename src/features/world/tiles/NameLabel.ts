import { LOCAL } from '@/core/local'
import { UpdateSpriteFrame } from '@/core/sprite'
import { TABLE } from '@/core/table'
import { Color, type Label, type Node, type Sprite } from '@/engine'
import { ComponentBase } from '@/framework/component'
import { applyOffset, isAllied } from '@/ui/worldMap/rules'
import type { CityInfo } from '../model/viewRecords'

const COLORS = { own: Color.fromHex('74ff6d'), ally: Color.fromHex('3dddff'), other: Color.fromHex('ffa800') }
const LONGEST = 11
/** Letters that take the room of two. */
const WIDE = /[\u0391-\uffe5]/g

/** A city's name, on a plain pill or on its owner's nameplate. */
export class NameLabel extends ComponentBase {
  nameLabel!: Label
  /** Holds the label, and is as wide as it. */
  pill!: Sprite
  nameSprite!: Sprite
  private city: CityInfo | undefined

  show(city: CityInfo): void {
    this.city = city
    this.showSide()
    const name = [...(city.name || LOCAL.getText('100476'))].slice(0, LONGEST).join('')
    const y = city.skinId > 0 ? -80 : -45
    this.nameLabel.text = name
    this.pill.node.y = y

    const plate =
      city.nameplateId > 0 ? TABLE.getTableDataById('dress_nameplate', city.nameplateId) : undefined
    const { nameSprite } = this
    nameSprite.node.active = Boolean(plate?.pic)
    this.pill.enabled = !plate?.pic
    if (!plate?.pic) return
    applyOffset(nameSprite.node, plate.world_offset, y)
    nameSprite.spriteFrame = null
    UpdateSpriteFrame(plate.pic, nameSprite, () => fitPlate(nameSprite.node, nameSprite, name))
  }

  /** The colour follows when the player joins or leaves the city's alliance. */
  showSide(): void {
    const { city } = this
    if (city) this.nameLabel.node.color = COLORS[city.isOwn ? 'own' : isAllied(city.aid) ? 'ally' : 'other']
  }
}

function fitPlate(node: Node, { spriteFrame }: Sprite, name: string) {
  const { width, height } = spriteFrame!.originalSize
  const measure = name.replace(WIDE, 'xx').length
  node.setSize(name.length > 5 && measure > 10 ? 16 * measure + 70 : width || 234, height || 60)
}
