/*
 * Shows how many sites the player's alliance holds against the maximum, and gives up the site
 * whose point id it was opened with. A tap passes the rank test, then a confirmation, then the
 * ownership test before the request goes out. The panel closes only on a successful reply.
 */
import { LOCAL } from '@/core/local'
import { GameTools } from '@/core/tools'
import { DATA } from '@/data'
import { OFFICER_RANK } from '@/data/alliance/AllianceCommon'
import type { Label } from '@/engine'
import { RequestId } from '@/net'
import { BaseUI, CONFIRM, tip } from '@/ui'
import { Asker } from '@/ui/controls'
import { isAllied } from '@/ui/worldMap/rules'

/** Counts the sites of the player's alliance, and lets its officers give one up. */
export class WorldSiteSettingPanel extends BaseUI {
  LabSiteNum!: Label

  private readonly asker = new Asker(this)
  private pointId = 0

  override onShow(para: [pointId: number]): void {
    super.onShow(para)
    ;[this.pointId] = para
    const held = DATA.UserData.getWorldSiteNumOwned(DATA.UserData.Alliance.Aid)
    this.LabSiteNum.text = LOCAL.getText('wonder_043', held, GameTools.getWorldSiteMaxNum())
  }

  onGiveSiteUpClick(): void {
    // A missing rank is compared as 0.
    if ((DATA.UserData.Alliance.Rank ?? 0) < OFFICER_RANK) return tip('110110')
    CONFIRM.ShowView(LOCAL.getText('wonder_035'), LOCAL.getText('wonder_034'), this, () =>
      this.sendGiveUpToServer(),
    )
  }

  private sendGiveUpToServer() {
    const { pointId } = this
    // Read from the data after the confirmation, since the site can change hands while the
    // question is open. A site without a record has no owner to compare.
    if (!isAllied(DATA.UserData.getWorldSitgeById(pointId)?.Owner.Aid)) return tip('site_not_ours')
    this.asker.send(RequestId.WORLD_SITE_GIVEUP, { pointId }).draw(({ ok }) => ok && this.close())
  }
}
