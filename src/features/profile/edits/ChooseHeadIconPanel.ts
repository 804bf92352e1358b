import { EventId } from '@/core/const'
import { DATA } from '@/data'
import { instantiate, type Node } from '@/engine'
import { ComponentBase } from '@/framework/component'
import { EVENT } from '@/framework/events'
import { NET, RequestId } from '@/net'
import { PlatformCommon } from '@/platform'
import { BaseUI } from '@/ui'
import { Choice } from '@/ui/controls'
import type { Avatar } from '@/ui/widgets/Avatar'

/** The avatar key that stands for the platform's picture of the player. */
const PLATFORM_HEAD = ''

export class ChooseHeadIconItem extends ComponentBase {
  headIconPic!: Avatar
  selectChickNode!: Node
}

/** Offers the built-in pictures, and the platform's if the player has one. */
export class ChooseHeadIconPanel extends BaseUI {
  toggleContainer!: Node
  /** The template of a cell. */
  toggleNode!: Node

  private readonly cells = new Map<string, ChooseHeadIconItem>()
  /** None until the player has tapped one. */
  private readonly chosen = new Choice<string>(this, () => this.mark())

  override onShow(para: []): void {
    super.onShow(para)
    const { headimgurl } = DATA.UserData.PlayerInfoData.playerInfo
    this.cells.clear()
    this.toggleContainer.destroyChildren()
    for (const [index, key] of PlatformCommon.getHeadFileNames().entries()) this.addCell(index, key, key)
    if (headimgurl) this.addCell(-1, PLATFORM_HEAD, headimgurl)
    this.chosen.begin()
  }

  private addCell(index: number, key: string, address: string) {
    const node = instantiate(this.toggleNode)
    const cell = node.getComponent(ChooseHeadIconItem)!
    node.name = String(index)
    node.active = true
    node.on('click', () => this.chosen.take(key), this)
    this.toggleContainer.addChild(node)
    cell.headIconPic.show(address)
    this.cells.set(key, cell)
  }

  private mark() {
    const marked = this.chosen.value ?? DATA.UserData.PlayerInfoData.playerInfo.avatarurl
    for (const [key, cell] of this.cells) cell.selectChickNode.active = key === marked
  }

  choseHeadIconClick(): void {
    const { value: avatarurl } = this.chosen
    this.close()
    if (avatarurl === undefined) return
    NET.send(RequestId.CHANGE_AVATAR, { avatarurl }, ({ ok }) => {
      if (!ok) return
      // The gender stays, whatever the picture shows: it has a panel of its own.
      DATA.UserData.PlayerInfoData.playerInfo.updateAvatar(avatarurl)
      EVENT.emit(EventId.PlayerInfo_Update)
    })
  }
}
