import { AllianceMsgs } from '@/core/const'
import { GameTools } from '@/core/tools'
import { badgePath, ICON_NUM } from '@/data/alliance'
import type { Node, Sprite } from '@/engine'
import { Random } from '@/framework/tool'
import { BaseUI } from '@/ui'

/** Picks a badge, and tells the open form by a message. */
export class AllianceSelectIconPopup extends BaseUI {
  curIcon!: Sprite
  /** The selection mark of each badge, from badge 1 on. */
  marks!: Node[]

  private _selectIconIdx = 1

  override onShow(para: [badge?: number]): void {
    super.onShow(para)
    this.select(para[0] ?? 1)
  }

  /** The chosen badge stays. */
  override renew(): void {}

  onCellClick(_event: unknown, badge: string): void {
    this.select(Number(badge))
  }

  /** Always chooses another badge than the present one. */
  onRandomBtnClick(): void {
    this.select(((this._selectIconIdx - 1 + Random.getInt(1, ICON_NUM - 1)) % ICON_NUM) + 1)
  }

  onConfirmBtnClick(): void {
    AllianceMsgs.send(AllianceMsgs.Names.AllianceMsgSelectIcon, { idx: this._selectIconIdx })
    this.close()
  }

  private select(badge: number) {
    this._selectIconIdx = badge
    for (const [i, mark] of this.marks.entries()) mark.active = i + 1 === badge
    GameTools.setSpriteFrame(badgePath(badge), this.curIcon)
  }
}
