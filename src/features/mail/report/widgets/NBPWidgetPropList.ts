/*
 * Fills a grid with goods under a title that suits the mail, or shows a notice when there are
 * none. The title is chosen first, then the old cells go, then fill picks the source, and the
 * number of cells it has left decides between grid and notice.
 */
import type { Mail } from '#/protocol/mail'
import { LOCAL } from '@/core/local'
import { MailType } from '@/data/mail'
import { FWSAssertCaches } from '@/display/assets'
import type { Label, Node, Prefab } from '@/engine'
import { ComponentBase } from '@/framework/component'
import { GetRewardToPanel_New } from '@/ui/rewards/GetRewardToPanel'
import { RewardController } from '@/ui/rewards/RewardController'
import { kindOf } from '../../kinds'
import { isAttacker } from '../NBattleReportBiz'
import { PREFAB_PROP_CELL, type ReportDetail, type ReportWidget } from '../NBattleReportCommon'

/** What a battle brought or cost, or what a scouted city holds. */
export class NBPWidgetPropList extends ComponentBase implements ReportWidget {
  title!: Label
  cells!: Node
  emptyNode!: Node

  setMailData(mail: Mail, detail: ReportDetail): void {
    // Used for battles only; a scout mail has its own title, whichever side attacked.
    const battleTitle = isAttacker(detail) ? '102343' : '101015'
    this.title.text = LOCAL.getText(kindOf(mail) === MailType.type_scout ? '110048' : battleTitle)
    this.cells.destroyChildren()
    const cell = FWSAssertCaches.getPrefab(PREFAB_PROP_CELL)
    if (cell) this.fill(mail, detail, cell)
    // Has to follow the filling, because it counts the cells. If the cell prefab hasn't loaded,
    // there are none and the notice shows.
    this.cells.active = this.cells.childCount > 0
    this.emptyNode.active = !this.cells.active
  }

  /** Shows one source only: the mail's resources, else the report's reward, else the mail's items. */
  private fill(mail: Mail, { reportStr: { reward } }: ReportDetail, cell: Prefab) {
    const items = { itemStr: mail.itemStr || [] }
    // Tested first, so a mail of this kind shows its items even if it also carries resources or a
    // reward.
    if (kindOf(mail) === MailType.type_AssemblyBoss) GetRewardToPanel_New(this.cells, items, cell)
    else if (mail.resouceStr) RewardController.Instance.setRewardItems(this.cells, cell, mail.resouceStr)
    else GetRewardToPanel_New(this.cells, reward ?? items, cell)
  }
}
