import type { AirDropPoint } from '#/protocol/worldPoints'
import { LOCAL } from '@/core/local'
import { UpdateSpriteFrame } from '@/core/sprite'
import { type RowOf, TABLE } from '@/core/table'
import { GameTools } from '@/core/tools'
import { DATA } from '@/data'
import type { Label, Node, Sprite } from '@/engine'
import { checkFreeMarchSlot } from '@/features/world'
import type { PropItem } from '@/ui/items'
import { AirDropMarch } from '@/ui/worldMap/airDropMarches'
import * as tileChecks from '@/ui/worldMap/checks'
import { TilePopupUI } from '@/ui/worldMap/TilePopupUI'

/** The popup of a crate. It stands in the middle of the screen. */
export class AirDropPanel extends TilePopupUI {
  LabName!: Label
  LabDesc!: Label
  LabTime!: Label
  Icon!: Sprite
  /** The boxes of the player's share and of his alliance's, each with an item cell. */
  RewardNode1!: Node
  RewardNode2!: Node
  rewardCells!: PropItem[]

  private deployData: RowOf<'deploy'> | undefined

  protected fill(): boolean {
    const row = TABLE.getTableDataById('deploy', (this.tileInfo.extData as AirDropPoint).item)
    this.deployData = row
    if (row) {
      this.LabName.text = LOCAL.getText(row.name)
      this.LabDesc.text = LOCAL.getText(row.desc)
      UpdateSpriteFrame(row.model, this.Icon)
      const shares = String(row.drop_client).split('|')
      if (shares.length === 2) {
        AddRewardToNode(this.RewardNode1, this.rewardCells[0]!, shares[0]!)
        AddRewardToNode(this.RewardNode2, this.rewardCells[1]!, shares[1]!)
      }
    }
    this.cpnUpdate1000MS()
    this.place()
    return true
  }

  /** Unlike other tile popups it doesn't answer, so the tap that closes it opens the next. */
  override onFMessage_WorldMapHaveOpenTilePopup(): boolean {
    return false
  }

  /** The time is the whole event's, not the crate's. */
  override cpnUpdate1000MS(): void {
    const { Start = 0, End = 0 } = DATA.UserData.AirDropData
    const now = DATA.ServerTime
    this.LabTime.node.active = Start <= now && now < End
    this.LabTime.text = GameTools.getSimpleTimeShow(End - now)
  }

  onShareClick(): void {
    const { deployData: crate } = this
    if (crate) this.shareLink('sendChatLinkBoss', LOCAL.getText(crate.name), crate.model)
  }

  onFightClick(): void {
    const { UserData } = DATA
    if (!tileChecks.check(UserData.Alliance.isInAlliance(), 'deploy_026')) return
    if (!tileChecks.check(UserData.getWorldSiteNumOwned(UserData.Alliance.Aid) > 0, 'deploy_027')) return
    if (!checkFreeMarchSlot('101145')) return
    AirDropMarch(this.tileInfo)
    this.close()
  }
}

/** `share` reads "item id;count". */
function AddRewardToNode(box: Node, cell: PropItem, share: string) {
  const fields = share.split(';').map(field => Number.parseInt(field, 10))
  if (fields.length !== 2) return
  box.active = true
  cell.UpdateItem(fields[0]!, fields[1])
}
