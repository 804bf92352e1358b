import type { AirDropPoint } from '#/protocol/worldPoints'
import { LOCAL } from '@/core/local'
import { UpdateSpriteFrame } from '@/core/sprite'
import { TABLE } from '@/core/table'
import { DATA } from '@/data'
import { type Label, moveTo, type Node, point, runAction, type Sprite, sequence } from '@/engine'
import { ComponentBase } from '@/framework/component'

/** A crate that was dropped at most `within` seconds ago is seen falling. */
const FALL = { within: 5, pixels: 350, seconds: 2 }

/** An air-drop crate on the world map. */
export class WIAirDrop extends ComponentBase {
  LabName!: Label
  Icon!: Sprite
  /** The falling crate. */
  AnimeNode!: Node
  /** The crate on the ground. */
  ModelNode!: Node

  InitItem({ item, time }: AirDropPoint): void {
    const row = TABLE.getTableDataById('deploy', item)
    UpdateSpriteFrame(row?.model, this.Icon)
    if (row) this.LabName.text = LOCAL.getText(row.name)
    this.CheckDropAnime(time)
  }

  CheckDropAnime(createTime: number): void {
    const age = DATA.ServerTime - createTime
    if (!(age > 0 && age <= FALL.within)) return
    this.ModelNode.active = false
    this.AnimeNode.active = true
    this.AnimeNode.setPosition(0, FALL.pixels)
    const land = this.cpnCallFunc(this.DropAnimeCallBack, this)
    runAction(this.AnimeNode, sequence(moveTo(FALL.seconds, point()), land))
  }

  DropAnimeCallBack(): void {
    this.ModelNode.active = true
    this.AnimeNode.active = false
  }
}
