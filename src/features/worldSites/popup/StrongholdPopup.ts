import { SubPackMsgs, WorldMapMsgs } from '@/core/const'
import { SETTING } from '@/core/const/settings'
import { LOCAL } from '@/core/local'
import { UpdateSpriteFrame } from '@/core/sprite'
import type { Coord } from '@/core/world'
import { DATA } from '@/data'
import { badgePath } from '@/data/alliance/AllianceCommon'
import type { Label, Node, Point, Sprite } from '@/engine'
import type { Avatar } from '@/ui/widgets/Avatar'
import * as tileChecks from '@/ui/worldMap/checks'
import { MapPopupUI } from '@/ui/worldMap/MapPopupUI'

/** Where the popup stands when it points at nothing. */
const MIDDLE_Y = 69

interface Occupant {
  name: string
  /** Absent when nobody holds the place. */
  avatar?: string
  alliance?: { name?: string; tag?: string; totem?: number }
}

/** What the popups of a world site, the throne and its towers have in common. The kit's `StrongholdCard` lays it out. */
export abstract class StrongholdPopup extends MapPopupUI {
  LabSiteName!: Label
  LabSitePos!: Label
  LabState!: Label
  LabTime!: Label
  /** The remaining time with its caption. */
  TimeNode!: Node
  LabOwner!: Label
  OwnerIcon!: Avatar
  LabAllianceName!: Label
  AllianceIcon!: Sprite
  /** The buttons for the alliance that occupies it, and those for all others. */
  SelfNode!: Node
  OtherNode!: Node
  BtnJump!: Node

  /** The row of "district" or "throne" that the minimap has named; -1 when the map itself has opened the popup. */
  protected DistictId = -1
  protected coord: Coord | undefined

  protected get isOnMinimap(): boolean {
    return this.DistictId >= 0
  }

  protected open(anchor: Point | undefined, minimapId = -1): void {
    this.anchor = anchor
    this.DistictId = minimapId
    this.BtnJump.active = this.isOnMinimap
    this.place()
    if (!anchor) this.node.y = MIDDLE_Y
  }

  protected showPlace(name: string, coord: Coord): void {
    this.coord = coord
    this.LabSiteName.text = name
    this.LabSitePos.text = `(${coord.x},${coord.y})`
  }

  protected showTimeLeft(text: string): void {
    this.LabTime.text = text
    this.TimeNode.active = text !== ''
  }

  protected showOccupant({ name, avatar, alliance: { name: ally, tag, totem } = {} }: Occupant): void {
    this.LabOwner.text = name
    if (avatar === undefined) this.OwnerIcon.showNobody()
    else this.OwnerIcon.show(avatar)
    this.LabAllianceName.text = ally ? (tag ? `[${tag}]` : '') + ally : ''
    this.AllianceIcon.node.active = totem !== undefined
    if (totem !== undefined) UpdateSpriteFrame(badgePath(totem), this.AllianceIcon)
  }

  protected scout(): void {
    if (!this.coord || !tileChecks.checkScoutEnergy(SETTING.siteScoutingEnergy)) return
    WorldMapMsgs.send('WorldMapScout', { ...this.coord, k: DATA.UserData.ServerId })
  }

  /** Posts the place in the alliance's chat. */
  protected share(icon: string): void {
    if (!this.coord) return
    const args = [{ ...this.coord, z: 0 }, LOCAL.getText('102423') + this.LabSiteName.text, icon]
    SubPackMsgs.send('SUBPACK_CHAT_CONTROLLER_CALL', { name: 'sendChatLinkWorldSite', args })
  }
}
