import { GameDefine } from '@/core/const'
import { SETTING } from '@/core/const/settings'
import { TABLE } from '@/core/table'
import { ComponentBase } from '@/framework/component'
import { service } from '@/framework/service'
import type { EntryList } from '@/ui/lists'
import { BaseRechargeCellComponent } from './BaseRechargeCellComponent'

const { GiftType, ILumCanUseShareType, ILumShareType, LumSharePoint } = GameDefine

/** The gold packs, a tab of the gift shop: the largest first, after the free gold for a video where there is one. */
export class BaseRechargeComponent extends ComponentBase {
  list!: EntryList
  /** 0 while no video is offered. */
  private freeVideos = 0
  private isFilled = false

  init(): void {
    this.isFilled = true
    this.draw()
    service('share').LumShareSDKGetShareType(
      LumSharePoint.SP_ShopFreeDiamondVideo,
      ILumCanUseShareType.canUse_WatchAd,
      type => {
        const videos = TABLE.getTableDataById('data_config', SETTING.videoGold)?.value
        if (type !== ILumShareType.shartype_watchAd || videos === undefined || !this.isLive()) return
        // One entry a video; an empty setting stands for a single one.
        this.freeVideos = videos.split('|').length
        if (this.node.activeInHierarchy) this.draw()
      },
    )
  }

  /** The list empties itself while another tab shows. */
  override cpnEnable(): void {
    if (this.isFilled) this.draw()
  }

  private draw() {
    const offers = service('exchange')
    const packs = offers.canPay ? offers.getCanPayExchangeConfigArrayByType(GiftType.BASE) : []
    const ids = packs.sort((a, b) => b.gold - a.gold).map(({ id }) => id)
    this.list.show(this.freeVideos ? [null, ...ids] : ids, BaseRechargeCellComponent, (cell, id, place) => {
      if (id === null) cell.initVideoGetGold({ maxCounts: this.freeVideos })
      else cell.initPayItem(id, ids.length - place + Number(this.freeVideos > 0))
    })
  }
}
