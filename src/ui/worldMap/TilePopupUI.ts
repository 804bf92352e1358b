import { SubPackMsgs } from '@/core/const'
import { send } from '@/core/const/messages/WorldMapMsgs'
import { LOCAL } from '@/core/local'
import type { Targets } from '@/data/battle'
import type { Opponent } from '@/features/battle/start/setUp'
import type { LinkArguments, TileLink } from '@/features/chat/contract'
import type { TilePanel } from '@/features/world/extensions'
import { withService } from '@/framework/service'
import { UI } from '@/ui'
import { MapPopupUI } from './MapPopupUI'
import type { TileEntity } from './TileEntity'

export const coordText = (x: number, y: number): string => LOCAL.getText('world_coord', x, y)

/** The base of the popups that show a loaded tile; their prefabs use `TilePopup` of the kit. */
export abstract class TilePopupUI extends MapPopupUI {
  protected tileInfo!: TileEntity

  /** Fills the popup from `tileInfo`. False closes it. What becomes of the tile later leaves the popup as it is. */
  protected abstract fill(): boolean

  override onShow(para: TilePanel): void {
    super.onShow(para)
    ;[this.tileInfo, this.anchor] = para
    if (!this.tileInfo || !this.fill()) this.close()
  }

  shows({ id }: TileEntity): boolean {
    return this.tileInfo.id === id
  }

  onFavoriteBtnClick(): void {
    UI.OpenUI('FavoriteAddPopup', this.tileInfo)
  }

  /** Opens the formation screen for a march to the tile, and closes. Without idle units a tip shows instead. */
  protected startMarch<Type extends keyof Targets>(
    type: Type,
    opponent: Opponent,
    target: Omit<Targets[Type], 'targetPos'>,
  ): void {
    const targetPos = { x: this.tileInfo.tileX, y: this.tileInfo.tileY }
    withService('battle', battle => {
      if (this.isLive() && battle.start(type, opponent, { ...target, targetPos } as Targets[Type]))
        this.close()
    })
  }

  protected sendScout(message: 'WorldMapScout' | 'WorldMapSuperScout' = 'WorldMapScout'): void {
    const { tileX: x, tileY: y, serverId: k } = this.tileInfo
    send(message, { x, y, k })
    this.close()
  }

  /** Posts a link to the tile in the alliance's chat. The arguments are those of `ChatLinks`, after the place. */
  protected shareLink<Name extends TileLink>(name: Name, ...args: LinkArguments<Name>): void {
    const { tileX: x, tileY: y, serverId: z } = this.tileInfo
    SubPackMsgs.send('SUBPACK_CHAT_CONTROLLER_CALL', { name, args: [{ x, y, z }, ...args] })
  }
}
