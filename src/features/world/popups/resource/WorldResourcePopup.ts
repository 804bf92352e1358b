/*
 * Shows a mine's popup and keeps it in step with the map while it is open. Once a second, and once
 * at opening, `follow` reads the tile, the resource record and the player's march again, `refresh`
 * rebuilds the layout if something visible changed, and `showProgress` updates the bar for the
 * player's own mine. When `follow` returns false the popup closes, or is not filled in the first
 * place. The buttons act on the fields that `follow` stored last.
 */
import type { ResourcePoint } from '#/protocol/worldPoints'
import { SETTING } from '@/core/const/settings'
import { DAY } from '@/core/const/time'
import { LOCAL } from '@/core/local'
import { PlayerInfoTool } from '@/core/sprite'
import { TABLE } from '@/core/table'
import { GameTools } from '@/core/tools'
import { endsShield, MarchType, WorldMapEntityType } from '@/core/world'
import { DATA } from '@/data'
import { BattleType } from '@/data/battle'
import { sameId } from '@/data/store'
import { instantiate, type Label, type Node, type Prefab, type ProgressBar } from '@/engine'
import { RequestId } from '@/net'
import { tip } from '@/ui'
import { Asker } from '@/ui/controls'
import { MessageInfoPanel } from '@/ui/information/MessageInfoPanel'
import { PropItem } from '@/ui/items'
import { check, checkLevel, checkScoutEnergy, checkScoutSwitch } from '@/ui/worldMap/checks'
import { isAllied } from '@/ui/worldMap/rules'
import { isTileOf } from '@/ui/worldMap/TileEntity'
import { TilePopupUI } from '@/ui/worldMap/TilePopupUI'
import { checkRecall } from '../../marches/checkRecall'
import { MARCHES } from '../../marches/Marches'
import type { MarchRecord } from '../../marches/MarchRecord'
import { checkFreeMarchSlot } from '../../marches/marchSlots'
import type { ResourceInfo } from '../../model/viewRecords'
import { WMM } from '../../model/WorldMapModel'
import { OwnShield } from '../OwnShield'
import { WorldResourcePopPlayerItem } from './WorldResourcePopPlayerItem'
import { WorldResourcePopResItem } from './WorldResourcePopResItem'

const NOBODY = 0
/** The label shows the amount and the time left in turn, each for so many seconds. */
const TURN = 3
/** As many finds as fit beside the resource itself. */
const FINDS = 3
const DETAIL_OFFSET = 320

/** The popup of a mine. It has a layout for each kind of holder, and follows the holder second by second. */
export class WorldResourcePopup extends TilePopupUI {
  selfPopNode!: Node
  nobodyPopNode!: Node
  friendPopNode!: Node
  enemyPopNode!: Node
  PropItemLayout!: Node
  cell!: Prefab
  resProgressBar!: ProgressBar
  resProgressLabel!: Label

  private mine!: ResourcePoint
  private _resInfo!: ResourceInfo
  /** The player's own gathering march to this mine. */
  private _marchInfo: MarchRecord | undefined
  /**
   * The position in the cycle of the progress label, advanced by each full run of `showProgress`.
   */
  private _intervalIndex = 0
  /**
   * What `refresh` drew last. It is undefined until the first draw, which also keeps the timer
   * from acting before `fill`.
   */
  private shown: { layout: Node; ownerId: string; gatherSpeed: number } | undefined
  private readonly ownShield = new OwnShield(this)
  private readonly asker = new Asker(this)

  protected fill(): boolean {
    if (!this.follow()) return false
    this.ownShield.ask()
    return true
  }

  override cpnUpdate1000MS(): void {
    if (this.shown && !this.follow()) this.close()
  }

  /** Reads the tile again. False when it is no mine any more, or the player's march is full. */
  private follow(): boolean {
    const { tileX, tileY, serverId } = this.tileInfo
    // Looks up by coordinates, not by the old tile's id, because another tile object may stand
    // there by now.
    const tile = WMM.getTileInfoByCoord(tileX, tileY, serverId)
    if (!isTileOf(tile, WorldMapEntityType.Resource)) return false
    const info = WMM.getResourceInfoByTileId(tile.id)
    if (!info) return false
    this.tileInfo = tile
    // `refresh` and `showProgress` read these fields, so they must be set before either is called.
    this.mine = tile.extData
    this._resInfo = info
    const gathers = ({ marchType, target_tx, target_ty }: MarchRecord) =>
      marchType === MarchType.GATHER_RESOURCE && target_tx === tileX && target_ty === tileY
    // When the search finds nothing, the march known from before is kept.
    this._marchInfo = MARCHES.ownMarches.find(gathers) ?? this._marchInfo
    this.refresh()
    // The march's load matters only while the player's own layout is shown; in the other layouts
    // the popup stays open whatever the march is doing.
    return !this._marchInfo || this.shown?.layout !== this.selfPopNode || this.showProgress(this._marchInfo)
  }

  private get isFree(): boolean {
    return sameId(this.mine.ownerId, NOBODY)
  }

  private chooseLayout(): Node {
    // The order counts: a free mine has no holder to compare, and the player's own mine must be
    // recognised before the alliance is asked about.
    if (this.isFree) return this.nobodyPopNode
    if (sameId(this.mine.ownerId, DATA.UserData.UID)) return this.selfPopNode
    return isAllied(this.mine.aid) ? this.friendPopNode : this.enemyPopNode
  }

  private refresh() {
    const layout = this.chooseLayout()
    const { ownerId } = this.mine
    const { gatherSpeed } = this._resInfo
    // Comparing the holder as well as the layout catches a mine that passes from one enemy to
    // another, where the layout stays the same.
    const isSame = this.shown?.layout === layout && this.shown.ownerId === ownerId
    // The yield grows with the player.
    if (isSame && this.shown?.gatherSpeed === gatherSpeed) return
    // The old layout is hidden before the new one is shown, which also works when both are the
    // same node.
    if (this.shown) this.shown.layout.active = false
    this.shown = { layout, ownerId, gatherSpeed }
    layout.active = true
    const showsYield = this.isFree || layout === this.selfPopNode
    layout.getComponentInChildren(WorldResourcePopResItem)!.init(this._resInfo, showsYield)
    // Optional, since a layout may lack a row for the holder.
    layout.getComponentInChildren(WorldResourcePopPlayerItem)?.init(this.mine)
    if (this.isFree) this.showFinds()
    this.node.size = layout.size
    this.place()
  }

  private showFinds() {
    const add = () => {
      const cell = instantiate(this.cell)
      this.PropItemLayout.addChild(cell)
      return cell.getComponent(PropItem)!
    }
    // `refresh` can come here again for the same free mine when the speed changes, so the old
    // cells go first or they would pile up.
    this.PropItemLayout.destroyChildren()
    add().UpdateRes(this._resInfo.type, 0, 0, DETAIL_OFFSET)
    const finds = String(TABLE.getTableDataById('resource', this.mine.itemId)?.drop_show ?? '')
    // Empty parts are dropped before the cut: "11||12|13|14" gives 11, 12 and 13. With the
    // resource's own cell there are at most four.
    for (const id of finds.split('|').filter(Boolean).slice(0, FINDS))
      add().UpdateItem(Number(id), -1, 0, DETAIL_OFFSET)
  }

  /** False once the march has more than it can carry. */
  private showProgress({ gatherStartTime, armyLoad }: MarchRecord): boolean {
    // Without a start time or a load there is nothing to measure, and the popup stays open.
    if (gatherStartTime === undefined || !armyLoad) return true
    const { gatherSpeed } = this._resInfo
    const passed = Math.max(0, DATA.ServerTime - gatherStartTime)
    // With a speed of 2, a load of 1000 and 100 seconds passed, the amount is 200, the bar stands
    // at 0.2 and 400 seconds are left. An amount equal to the load still counts as running.
    const amount = Math.ceil(passed * gatherSpeed)
    if (amount > armyLoad) return false
    this.resProgressBar.progress = amount / armyLoad
    // A speed of 0 stays with the amount, as the time left would be a division by zero.
    if (this._intervalIndex > TURN && gatherSpeed > 0) {
      const left = Math.ceil(armyLoad / gatherSpeed - passed)
      const time = left >= DAY ? GameTools.getShortTimeShow(left) : GameTools.getSimpleTimeShow(left)
      this.resProgressLabel.text = LOCAL.getText('100480') + time
    } else {
      const [gathered, load] = [amount, armyLoad].map(GameTools.GetLargeNumberShow)
      this.resProgressLabel.text = `${LOCAL.getText('100479')}: ${gathered}/${load}`
    }
    // Runs from 1 to 6 and back to 1: 1 to 3 show the amount, 4 to 6 the time. The initial 0 adds
    // one more second of the amount at the start.
    this._intervalIndex = (this._intervalIndex % (2 * TURN)) + 1
    return true
  }

  /** Gathers at a free mine, and attacks a held one. */
  onAttackBtnClick(): void {
    const may =
      checkLevel(SETTING.gatheringLevel, '100483') &&
      checkFreeMarchSlot('101145') &&
      check(!MARCHES.ownMarchTo(this._resInfo), '100484')
    if (!may) return
    // Only a march that would end the player's shield goes through the warning; whether the mine
    // is held is part of that question.
    if (endsShield(MarchType.GATHER_RESOURCE, !this.isFree)) this.ownShield.warnBefore(() => this.AttackPVR())
    else this.AttackPVR()
  }

  private AttackPVR() {
    const { itemId, playerInfo } = this.mine
    const avatar = PlayerInfoTool.getAvatarUrlFromTPlayerInfo(GameTools.JSON_PARSE(playerInfo))
    // `breakAttack` tells a march on a held mine from plain gathering at a free one.
    const extras = { marchType: MarchType.GATHER_RESOURCE, itemId, breakAttack: !this.isFree }
    this.startMarch(BattleType.PVR, { avatar }, extras)
  }

  onReturnBtnClick(): void {
    // The march found by `follow`; without one there is nothing to recall, and the player gets a
    // tip instead.
    const march = this._marchInfo
    if (!march) return tip('100481')
    if (!checkRecall(march)) return
    this.asker
      .send(RequestId.RECALL_MARCH, { marchId: march.marchId })
      .always(({ ok }) => ok && tip('100482'))
      .draw(() => this.close())
  }

  onBtn_Scout(): void {
    if (checkScoutSwitch() && checkScoutEnergy()) this.sendScout()
  }

  onShareBtnClick(): void {
    this.shareLink('sendChatLinkResouce', this._resInfo.type)
  }

  onDetailBtnClick(): void {
    MessageInfoPanel.ShowView(LOCAL.getText('101174'), LOCAL.getText('100485'))
  }
}
