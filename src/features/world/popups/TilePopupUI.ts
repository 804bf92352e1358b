import { SubPackMsgs } from '@/core/const'
import { LOCAL } from '@/core/local'
import { GameTools } from '@/core/tools'
import type { BattleExtras, BattleType } from '@/data/battle'
import { type Node, type Point, point, screen } from '@/engine'
import type { Opponent } from '@/features/battle/start/setUp'
import { type FMessage, FMessageConnectionDelegate } from '@/framework/messages'
import { findService, withService } from '@/framework/service'
import { BaseUI, UI } from '@/ui'
import type { TilePanel } from '../extensions'
import type { TileEntity } from '../model/TileEntity'
import { send } from '../WorldMapMsgs'

/** Keeps the arrow off the card's round corners. */
const CORNER = 44
/** How far the keys on the card's upper edge stand out. */
const TOOLS = 36

export const coordText = (x: number, y: number): string => LOCAL.getText('world_coord', x, y)

/**
 * The base of all popups that stand beside a tile; their prefabs use `TilePopup` of the kit. A touch outside the card
 * closes the popup and still reaches the map, which opens nothing for it.
 */
export abstract class TilePopupUI extends BaseUI {
  /** Covers the screen under the card, and doesn't swallow touches. */
  closeNode!: Node

  protected tileInfo!: TileEntity
  private anchor: Point | undefined
  private readonly messages = new FMessageConnectionDelegate(this)

  /** Fills the popup from `tileInfo`. False closes it. */
  protected abstract fill(): boolean

  /** Leaves out the input blocker that other panels get. */
  override cpnLoad(): void {
    this.AddBtnSound()
  }

  override cpnEnable(): void {
    super.cpnEnable()
    this.messages.connect()
    this.closeNode.on('touch-start:capture', this.close, this)
  }

  override cpnDisable(): void {
    super.cpnDisable()
    this.messages.disconnect()
    this.closeNode.off('touch-start:capture', this.close, this)
  }

  override onShow(para: TilePanel): void {
    super.onShow(para)
    ;[this.tileInfo, this.anchor] = para
    if (!this.tileInfo || !this.fill()) this.close()
  }

  onFMessage_WorldMapHaveOpenTilePopup(message: FMessage<'WorldMapHaveOpenTilePopup'>): boolean {
    message.data = 1
    return true
  }

  onFavoriteBtnClick(): void {
    UI.OpenUI('FavoriteAddPopup', this.tileInfo)
  }

  /** Puts the popup beside its tile. `arrowY` lowers the arrow for something that hangs under the card. */
  protected place(arrowY = 0): void {
    const { node, anchor } = this
    const arrow = node.find('arrow')!
    node.position = anchor ? GameTools.getPopUpUIPos(node, anchor, arrowY) : point()
    // A tablet's screen is too low for a card above a tile in its middle.
    const scale = findService('platform')?.isPad() ? GameTools.getPadRatio() : 1
    const room = screen.visible.height / 2 - (scale * node.height) / 2
    node.y = Math.max(-room - scale * arrowY, Math.min(node.y, room - scale * TOOLS))
    arrow.active = anchor !== undefined
    const reach = node.width / 2 - CORNER
    if (arrow.angle % 180 === 0) arrow.x = Math.max(-reach, Math.min(arrow.x, reach))
  }

  /** Opens the formation screen for a march to the tile, and closes. Without idle units a tip shows instead. */
  protected startMarch(type: BattleType, opponent: Opponent, extras: BattleExtras): void {
    const targetPos = { x: this.tileInfo.tileX, y: this.tileInfo.tileY }
    withService('battle', battle => {
      if (this.isLive() && battle.start(type, opponent, { targetPos, ...extras })) this.close()
    })
  }

  protected sendScout(message: 'WorldMapScout' | 'WorldMapSuperScout' = 'WorldMapScout'): void {
    const { tileX: x, tileY: y, serverId: k } = this.tileInfo
    send(message, { x, y, k })
    this.close()
  }

  /** Posts a link to the tile in the alliance's chat. `name` is the chat controller's method. */
  protected shareLink(name: string, ...args: unknown[]): void {
    const { tileX: x, tileY: y, serverId: z } = this.tileInfo
    SubPackMsgs.send('SUBPACK_CHAT_CONTROLLER_CALL', { name, args: [{ x, y, z }, ...args] })
  }
}
