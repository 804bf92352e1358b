import { GameDefine } from '@/core/const'
import { LOCAL } from '@/core/local'
import { type RowOf, TABLE } from '@/core/table'
import { GameTools } from '@/core/tools'
import { DATA } from '@/data'
import { type Label, type Node, Sprite } from '@/engine'
import { findService } from '@/framework/service'
import { NumUtil } from '@/framework/tool'
import { BaseUI } from '../base'
import { UI } from '../manager'

const { ItemType, ResourceType } = GameDefine

/** Where to get more: an item of the shop and how many of it, or a resource and how much is needed. */
export type Source = { type: 1; id?: number; num?: number } | { type: 2; id?: number; need?: number }

/** Text id of a resource's name, and the type of the items that hold it. */
const PACKS: Record<number, readonly [name: string, item: number] | undefined> = {
  [ResourceType.Oila]: ['110118', ItemType.Oil],
  [ResourceType.Metal]: ['110120', ItemType.Oil],
  [ResourceType.Soil]: ['110133', ItemType.Food],
  [ResourceType.Coal]: ['110122', ItemType.Oil],
}
/** What is searched for where no resource is known. */
const ANY_RESOURCE = 501
const SEARCH_RESOURCES = 2
const ICON_SCALE = 1.3

/**
 * Tells where to get more of a resource, and closes when the player has bought enough. Panels that hold a button to the
 * shop carry it too.
 */
export class GetMoreComponent extends BaseUI {
  desc!: Label
  gotoShopNode!: Node
  gotoWorldResNode!: Node
  gotoEnhanceNode!: Node
  private shopItemId = 0
  private shopCount = 1
  private resType = 0
  private need = 0

  static tryShowGetMoreView(name: string, sources: readonly Source[]): void {
    UI.OpenUI('GetMorePopup', name, sources)
  }

  /** Opens the popup for a resource that the player is short of. */
  static tryShowResGetMoreView(resType: number, needRes: number): void {
    const packed = PACKS[resType] ? resType : ResourceType.Oila
    const [name, type] = PACKS[packed]!
    const missing = needRes - DATA.UserData.Resource.getResource(resType)
    const pack = packFor(missing, type, packed)
    GetMoreComponent.tryShowGetMoreView(LOCAL.getText(name), [
      ...(pack ? [{ type: 1, id: pack.id, num: Math.ceil(missing / amountIn(pack)) } as const] : []),
      { type: 2, id: resType, need: needRes },
    ])
  }

  override onShow(args: [name: string, sources: readonly Source[]]): void {
    super.onShow(args)
    for (const row of [this.gotoShopNode, this.gotoEnhanceNode, this.gotoWorldResNode]) row.active = false
    if (args.length < 2) return
    const [name, sources] = args
    this.desc.text = LOCAL.getText('110134', name)
    for (const source of sources) {
      if (source.type === 1) {
        this.gotoShopNode.active = true
        this.shopItemId = source.id ?? 0
        this.shopCount = source.num ?? 0
      } else {
        this.gotoWorldResNode.active = true
        this.resType = source.id ?? 0
        this.need = source.need ?? 0
        this.showResource()
      }
    }
  }

  private showResource() {
    const model = resourceRow(this.resType)?.model
    const icon = this.gotoWorldResNode.find('icon')?.getComponent(Sprite)
    if (!model || !icon) return
    GameTools.setSpriteFrame(`image/world_unit/${model}`, icon)
    icon.node.scale = ICON_SCALE
  }

  /** Panels that carry this name an item of their own. */
  onGotoShopClick(_event: unknown, itemId = ''): void {
    findService('shop')?.showByItemIdAndCounts(Number(itemId) || this.shopItemId, this.shopCount)
  }

  onGotoCollectClick(): void {
    UI.CloseAllUI()
    const monster_group_id = resourceRow(this.resType)?.id ?? ANY_RESOURCE
    findService('worldTodo')?.gotoWorldAndDo('MONSTER_SEARCH', { monster_group_id, type: SEARCH_RESOURCES })
  }

  /** After a purchase, closes the popup if the player now has enough. */
  onFMessage_MVC_CHECK_CLOSE_GETMORE_VIEW(): boolean {
    if (DATA.UserData.Resource.getResource(this.resType) >= this.need) UI.CloseUI('GetMorePopup')
    return true
  }
}

const resourceRow = (type: number): RowOf<'resource'> | undefined =>
  Object.values(TABLE.getTableGroup('resource') ?? {}).findLast(row => row.resource_type === type)

const amountIn = (pack: RowOf<'item'>) => NumUtil.toInt(pack.para1)

/** The smallest pack that covers the missing amount, or else the largest pack. */
function packFor(missing: number, type: number, resource: number): RowOf<'item'> | undefined {
  // One type has the packs of several resources, which their rows name.
  const packs = Object.values(TABLE.getTableGroup('item') ?? {}).filter(
    row => row.type === type && (!row.para2 || Number(row.para2) === resource),
  )
  return packs.reduce<RowOf<'item'> | undefined>((picked, pack) => {
    if (!picked) return pack
    const [now, other] = [amountIn(picked), amountIn(pack)]
    const isBetter = now >= missing ? other < now : other > now
    return isBetter ? pack : picked
  }, undefined)
}
