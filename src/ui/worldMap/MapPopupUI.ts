import { GameTools } from '@/core/tools'
import { type Node, type Point, point, screen } from '@/engine'
import type { FMessage } from '@/framework/messages'
import { BaseUI } from '@/ui'

/** Keeps the arrow off the card's round corners. */
const CORNER = 44
/** How far the keys on the card's upper edge stand out. */
const TOOLS = 36

/**
 * A popup that stands beside a place of the world map. A touch outside its card closes it and still reaches the map,
 * which opens nothing for it.
 */
export abstract class MapPopupUI extends BaseUI {
  /** Covers the screen under the card, and doesn't swallow touches. A popup without it has a close button. */
  closeNode?: Node

  /** The place on the screen that it points at. */
  protected anchor: Point | undefined

  /** Leaves out the input blocker that other panels get. */
  override cpnLoad(): void {
    this.AddBtnSound()
  }

  override cpnEnable(): void {
    super.cpnEnable()
    this.closeNode?.on('touch-start:capture', this.close, this)
  }

  override cpnDisable(): void {
    super.cpnDisable()
    this.closeNode?.off('touch-start:capture', this.close, this)
  }

  onFMessage_WorldMapHaveOpenTilePopup(message: FMessage<'WorldMapHaveOpenTilePopup'>): boolean {
    message.data = 1
    return true
  }

  /** Puts the popup beside its tile. `arrowY` lowers the arrow for something that hangs under the card. */
  protected place(arrowY = 0): void {
    const { node, anchor } = this
    const arrow = node.find('arrow')!
    node.position = anchor ? GameTools.getPopUpUIPos(node, anchor, arrowY) : point()
    // A tablet's screen is too low for a card above a tile in its middle.
    const scale = GameTools.tabletScale()
    const room = screen.visible.height / 2 - (scale * node.height) / 2
    node.y = Math.max(-room - scale * arrowY, Math.min(node.y, room - scale * TOOLS))
    arrow.active = anchor !== undefined
    const reach = node.width / 2 - CORNER
    if (arrow.angle % 180 === 0) arrow.x = Math.max(-reach, Math.min(arrow.x, reach))
    // On the upper edge it would cover the keys.
    arrow.zIndex = Math.abs(arrow.angle) === 180 ? -1 : 0
  }
}
