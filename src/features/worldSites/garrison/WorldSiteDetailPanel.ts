import type { Id } from '#/protocol/core'
import { LOCAL } from '@/core/local'
import { UpdatePrefabNode, UpdateSpriteFrame } from '@/core/sprite'
import { TABLE } from '@/core/table'
import { DATA } from '@/data'
import { sameId } from '@/data/store'
import type { WorldMarchData } from '@/data/world'
import type { Label, Node, Sprite } from '@/engine'
import { EVENT, hearing } from '@/framework/events'
import { withService } from '@/framework/service'
import { NET, RequestId } from '@/net'
import { BaseUI } from '@/ui'
import { Asker } from '@/ui/controls'
import { TroopRow } from '@/ui/items/TroopRow'
import type { EntryList } from '@/ui/lists'
import { isAllied } from '@/ui/worldMap/rules'
import { checkInAlliance, WorldSiteMarch } from '../siteMarch'
import { ALL_SITES, pictureOf } from '../sites'
import { GarrisonView, type ThroneTile } from './openGarrison'
import { WorldTroopItem } from './WorldTroopItem'

/** Lists the marches that the player's alliance has at a site, the throne or a tower, and sends another one. */
export class WorldSiteDetailPanel extends BaseUI {
  static override readonly hears = hearing<WorldSiteDetailPanel>({
    WorldPointMarch_Update: 'UpdateView',
    WorldSite_Update: 'UpdateWorldSiteView',
  })

  SiteIcon!: Sprite
  ThroneNode!: Node
  LabSiteName!: Label
  LabPos!: Label
  LabPlayerNum!: Label
  LabArmyNum!: Label
  list!: EntryList

  private readonly asker = new Asker(this)
  private _PointId = 0
  /** Undefined for a site. */
  private _TileInfo: ThroneTile | undefined
  /** The ids of the marches whose units show. */
  private readonly unfolded = new Set<Id>()

  override onShow(
    para: [kind: GarrisonView.WorldSite, pointId: number] | [kind: GarrisonView.Throne, tile: ThroneTile],
  ): void {
    super.onShow(para)
    if (para[0] === GarrisonView.Throne) this.UpdateThroneView(para[1])
    else {
      this._PointId = para[1]
      this.UpdateWorldSiteView(this._PointId)
    }
    if (this.isOurs && !this.marches?.length) this.InitMarchData()
  }

  UpdateWorldSiteView(pointId: number): void {
    const { site } = this
    if (!site || (pointId !== ALL_SITES && !sameId(pointId, this._PointId))) return
    UpdateSpriteFrame(pictureOf(site), this.SiteIcon)
    this.LabSiteName.text = LOCAL.getText(site.DistrictData?.name_default ?? '')
    this.LabPos.text = `(${site.X},${site.Y})`
    if (this.isOurs) return this.UpdateView(pointId)
    this.UpdateMarchList([])
    this.LabPlayerNum.text = this.LabArmyNum.text = ''
  }

  UpdateView(pointId: number): void {
    const { marches } = this
    if (!marches || !this.isOurs || !sameId(pointId, this._PointId)) return
    const units = marches.flatMap(march => march.ArmyInfoList).reduce((sum, { ArmyNum }) => sum + ArmyNum, 0)
    this.UpdateMarchList(marches)
    this.LabPlayerNum.text = LOCAL.getText('assembly_attackers', marches.length)
    this.LabArmyNum.text = String(units)
  }

  onFightClick(): void {
    const tile = this._TileInfo
    if (!tile) WorldSiteMarch(this.site)
    else if (checkInAlliance()) withService('attackThrone', attack => attack(tile.tileX, tile.tileY))
  }

  private get site() {
    return this._TileInfo ? undefined : DATA.UserData.getWorldSitgeById(this._PointId)
  }

  private get isOurs() {
    return this._TileInfo !== undefined || isAllied(this.site?.Owner.Aid)
  }

  /** Undefined until the server has named them. */
  private get marches() {
    return DATA.UserData.getMarchDataById(this._PointId)
  }

  /** Later changes come by push. */
  private InitMarchData() {
    const pointId = this._PointId
    NET.send(RequestId.GET_WORLD_POINT_MARCH, { pointId }, ({ data }) => {
      if (!data) return
      DATA.UserData.UpdateWorldMarch(data)
      EVENT.emit('WorldPointMarch_Update', pointId)
    })
  }

  private recall({ MarchInfo }: WorldMarchData) {
    this.asker
      .send(RequestId.RECALL_MARCH, { marchId: MarchInfo.MarchId })
      .draw(({ ok }) => ok && this.close())
  }

  private UpdateThroneView(tile: ThroneTile) {
    this._TileInfo = tile
    this._PointId = tile.pointId
    this.UpdateView(tile.pointId)
    this.LabPos.text = `(${tile.tileX},${tile.tileY})`
    const row = TABLE.getTableDataById('throne', tile.extData.itemId)
    if (!row) return
    this.LabSiteName.text = LOCAL.getText(row.name)
    UpdatePrefabNode(`effect/prefab/${row.model}`, this.ThroneNode)
  }

  /** The march of the site's occupier comes first, then the others by falling player id. */
  private UpdateMarchList(marches: WorldMarchData[]) {
    const leads = ({ MarchInfo }: WorldMarchData) => sameId(MarchInfo.Uid, this.site?.Owner.Uid ?? 0)
    const isOpen = ({ MarchInfo }: WorldMarchData) => this.unfolded.has(MarchInfo.MarchId)
    const toggle = ({ MarchInfo: { MarchId } }: WorldMarchData) => {
      if (!this.unfolded.delete(MarchId)) this.unfolded.add(MarchId)
      this.UpdateMarchList(marches)
    }
    this.list.show(
      marches.toSorted((a, b) => Number(leads(b)) - Number(leads(a)) || b.MarchInfo.Uid - a.MarchInfo.Uid),
      WorldTroopItem,
      (row, march) =>
        row.UpdateItem(march, {
          isLeader: leads(march),
          mayGather: !this._TileInfo,
          isOpen: isOpen(march),
          onToggle: () => toggle(march),
          onRecall: () => this.recall(march),
        }),
      march => (isOpen(march) ? TroopRow.gridHeight(march.ArmyInfoList.length) : 0),
    )
  }
}
