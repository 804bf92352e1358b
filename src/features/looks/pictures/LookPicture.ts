// How each kind of looks is drawn, in a cell of the list and in the large preview.
import { UpdateSpriteFrame } from '@/core/sprite'
import { type RowOf, TABLE } from '@/core/table'
import { DATA } from '@/data'
import { Component, instantiate, type Label, type Node, type Sprite } from '@/engine'
import { LoadManager } from '@/ui'
import type { Avatar } from '@/ui/widgets/Avatar'
import { applyOffset } from '@/ui/worldMap/rules'
import type { Look } from '../model/Wardrobe'
import { castlePicture } from '../model/wardrobes'

const PLAIN_PLATE = 'image/world_unit2/castle_name_1'
const PLAIN_MARCH = 'ko_prefab/__subpack/armyLineSkin/skinNomal'
const NAME_LETTERS = 5

export abstract class LookPicture extends Component {
  abstract show(look: Look): void
}

function showPicture(sprite: Sprite, path: string) {
  sprite.spriteFrame = null
  UpdateSpriteFrame(path, sprite)
}

export class CastlePicture extends LookPicture {
  icon!: Sprite
  /** The column that places the picture. */
  offset: `${'user' | ''}ui_${'cell' | 'main'}_offset` = 'userui_main_offset'

  show(skin: RowOf<'skin'>): void {
    const small = this.offset.includes('cell') && skin.cell_pic
    showPicture(this.icon, small || castlePicture(skin))
    applyOffset(this.icon.node, skin[this.offset])
  }
}

export class PlatePicture extends LookPicture {
  icon!: Sprite

  show({ id, pic }: RowOf<'dress_nameplate'>): void {
    showPicture(this.icon, (id !== 0 && pic) || PLAIN_PLATE)
  }
}

/** The plate with the player's name, before the castle that he uses. */
export class PlatePreview extends LookPicture {
  castle!: CastlePicture
  curIcon!: Sprite
  userName!: Label

  show({ id, pic, userui_main_offset }: RowOf<'dress_nameplate'>): void {
    const skin = TABLE.getTableDataById('skin', DATA.UserData.UsingCastleFace)
    if (skin) this.castle.show(skin)
    this.userName.text = [...DATA.UserData.Name].slice(0, NAME_LETTERS).join('')
    this.curIcon.node.active = id !== 0 && Boolean(pic)
    if (!this.curIcon.node.active) return
    showPicture(this.curIcon, pic)
    applyOffset(this.curIcon.node, userui_main_offset)
  }
}

export class MarchPicture extends LookPicture {
  holder!: Node
  offset: `ui_${'cell' | 'main'}_offset` = 'ui_main_offset'

  private path = ''

  show(skin: RowOf<'march_skin'>): void {
    applyOffset(this.holder, skin[this.offset])
    const path = (skin.id !== 0 && skin.prefab) || PLAIN_MARCH
    if (path === this.path) return
    this.path = path
    this.holder.destroyChildren()
    LoadManager.loadPrefab(path, (_, prefab) => {
      if (!prefab || path !== this.path || !this.holder.isValid) return
      this.holder.destroyChildren()
      this.holder.addChild(instantiate(prefab))
    })
  }
}

/** A frame without a head. Look 0 leaves the picture that the cell has. */
export class FramePicture extends LookPicture {
  icon!: Sprite

  show({ id, pic }: RowOf<'dress_headframe'>): void {
    if (id !== 0 && pic) UpdateSpriteFrame(pic, this.icon)
  }
}

/** The player's own head in the frame, which moves if it is animated. Without a frame, look 0, the preview is empty. */
export class FramePreview extends LookPicture {
  head!: Avatar

  show({ id }: Look): void {
    this.head.node.active = id !== 0
    this.head.show(DATA.UserData.PlayerInfoData.playerInfo.getDisplayAvatarUrl(), id)
  }
}
