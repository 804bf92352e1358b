import { send, type TileTap } from '@/core/const/messages/WorldMapMsgs'
import { UpdateSpriteFrame } from '@/core/sprite'
import type { Coord } from '@/core/world'
import { DATA } from '@/data'
import { Color, delay, fadeTo, Node, remove, repeat, runAction, SizeMode, Sprite, sequence } from '@/engine'
import type { FMessage } from '@/framework/messages'
import { UI } from '@/ui'
import type { TileEntity } from '@/ui/worldMap/TileEntity'
import { extensions, type MapLayer, type TilePopup } from '../extensions'
import { InitMapState, WorldMapTilePopupType } from '../WorldMapCommon'
import { WMC } from '../WorldMapController'
import type { WorldMapComponent } from './WorldMapComponent'

/** The pin on a plain tile, with its buttons when the tap's `data` asks for them. */
export interface TileMarker {
  readonly node: Node
  popup(tap: TileTap): void
  hide(): void
}

const FLASH = { picture: 'image/world_common/world_tile_white', dim: 30, bright: 120, seconds: 0.3 }
const BLOCKED = Color.fromHex('ff0000')
/** Seconds from a jump's arrival to its tap. */
const CLICK_DELAY = 0.2

/** Seconds until the pin's buttons have grown. */
const SHOWN_AFTER = 0.3

/** What a tap on a tile does, and the jumps that mark or tap one. */
export class TileClicks implements MapLayer {
  private readonly popups: Partial<Record<number, TilePopup>> = Object.assign(
    {},
    ...extensions.map(extension => extension.popups),
  )
  /** The tile that a jump is to tap as soon as it is loaded. */
  private awaited: Coord | undefined
  private isClickScheduled = false
  private hasLeft = false

  constructor(private readonly scene: WorldMapComponent) {}

  leave(): void {
    this.hasLeft = true
  }

  // ── jumps ──

  onFMessage_WorldMapSetTileView({ data }: FMessage<'WorldMapSetTileView'>): boolean {
    if (!data) return true
    const { scene } = this
    const { x, y, s: serverId = scene.model.SelfServerId } = data
    const centre = scene.model.getWorldPosByCoord(data)
    scene.setViewport(centre.x, centre.y, data.scale)
    this.awaited = WMC.jumpToClick ? { x, y } : undefined
    if (!this.clickAwaited() && data.mark) scene.marker?.popup({ x, y, serverId, flag: 0 })
    return true
  }

  /** A jump across the map arrives before its tile does. */
  onFMessage_WorldMapDataOnLoad(): boolean {
    const { awaited } = this
    const { model } = this.scene
    if (!awaited || model.initMapState !== InitMapState.Drawn || this.clickAwaited()) return true
    if (model.checkCoordIsInView(awaited, 0)) this.endJump()
    return true
  }

  private clickAwaited(): boolean {
    const { scene, awaited } = this
    if (!awaited || !scene.model.getTileInfoByCoord(awaited.x, awaited.y)) return false
    const click = () => {
      this.isClickScheduled = false
      if (this.awaited)
        send('WorldMapTileClick', { ...this.awaited, serverId: scene.model.SelfServerId, flag: 0 })
      this.endJump()
    }
    if (!this.isClickScheduled) scene.cpnScheduleOnce(scene, click, CLICK_DELAY)
    this.isClickScheduled = true
    return true
  }

  private endJump() {
    this.awaited = undefined
    WMC.jumpToClick = false
  }

  // ── taps ──

  onFMessage_WorldMapTileClick({ data: tap }: FMessage<'WorldMapTileClick'>): boolean {
    if (!tap) return true
    const { scene } = this
    scene.testDynamic(tap.x, tap.y)
    const host = scene.model.hostOf(tap)
    if (host) Object.assign(tap, { x: host.x, y: host.y })
    const isPopupOpen = send('WorldMapHaveOpenTilePopup', 0).data !== 0
    scene.marker?.hide()
    if (isPopupOpen) return true
    if (tap.flag !== 0) {
      this.tilePopup(tap)
      return true
    }
    const mark = this.markOn(tap)
    const flash = sequence(fadeTo(FLASH.seconds, FLASH.bright), fadeTo(FLASH.seconds, FLASH.dim))
    // A panel that the player has opened while the mark flashed stays.
    const openLater = () => UI.GetPopViewNum() === 0 && this.tilePopup(tap)
    if (WMC.jumpToClick) runAction(mark, sequence(repeat(2, flash), scene.cpnCallFunc(openLater), remove()))
    else {
      runAction(mark, sequence(flash, remove()))
      this.tilePopup(tap)
    }
    return true
  }

  /** White on something or on free ground, red where no city could stand. */
  private markOn({ x, y, serverId }: TileTap): Node {
    const { model, worldNode } = this.scene
    const tile = model.getTileInfoByCoord(x, y)
    const mark = new Node('selection')
    const sprite = mark.addComponent(Sprite)
    sprite.sizeMode = SizeMode.Raw
    UpdateSpriteFrame(FLASH.picture, sprite)
    mark.opacity = FLASH.dim
    mark.position = model.getWorldPosByCoord({ x, y }, serverId, 1)
    mark.color = tile || this.isFree(x, y) ? Color.WHITE : BLOCKED
    mark.scale = tile ? Math.sqrt(tile.tileArea) : hasCastleSkin() ? 2 : 1
    worldNode.areaNode.addChild(mark)
    return mark
  }

  private isFree(x: number, y: number): boolean {
    const { model } = this.scene
    return hasCastleSkin() ? model.checkIsPlainTile4(x, y, true) : model.checkIsPlainTile(x, y, true)
  }

  /** Looks the tile up anew: it may have changed while the mark flashed. */
  private tilePopup(tap: TileTap) {
    if (this.hasLeft) return
    const { marker, model } = this.scene
    const tile = model.getTileInfoByCoord(tap.x, tap.y)
    const open = tile && this.popups[tile.type]
    marker?.hide()
    if (open) open(tile, this.anchorOf(tile))
    else if (tile) marker?.popup(tap)
    else if (marker && this.isFree(tap.x, tap.y)) {
      marker.popup({ ...tap, data: WorldMapTilePopupType.POP_BUTTON })
      const { scene } = this
      const clear = scene.cpnCallFunc(() => scene.bringClear(marker.node))
      // An action, as their growth is: after a long frame a timer would run before they have begun to grow.
      runAction(marker.node, sequence(delay(SHOWN_AFTER), clear))
    }
  }

  private anchorOf({ node }: TileEntity) {
    return node && this.scene.convertContainerToWorldPos(node.position)
  }
}

const hasCastleSkin = () => DATA.UserData.UsingCastleFace > 0
