/*
 * Handles the placing of an alliance building on the map, from the marker's appearance to the
 * server's answer. A message creates one marker in the middle of the screen; touches drag it from
 * tile to tile; confirming sends its place, and confirming, cancelling or leaving removes it.
 * `AddingItem` tells whether a placement is going on, and `grip` whether a finger holds the
 * marker, during which the camera stands still.
 */
import { LOCAL } from '@/core/local'
import { tileAt, tileCentre } from '@/core/world'
import { DATA } from '@/data'
import { FWSAssertCaches } from '@/display/assets'
import type { TouchPoint } from '@/display/map/camera'
import { instantiate, type Point, point, screen } from '@/engine'
import type { MapLayer, WorldMapComponent } from '@/features/world'
import type { FMessage } from '@/framework/messages'
import { NET, RequestId } from '@/net'
import { CONFIRM, UI } from '@/ui'
import { removeLines } from '../borders/lines'
import { WorldAddingItem } from './WorldAddingItem'

export const MARKER = 'ko_prefab/world/prefabAddingItem'

/** Shows the marker of a new alliance building, lets a finger drag it, and asks the server to build there. */
export class BuildingPlacement implements MapLayer {
  private AddingItem: WorldAddingItem | null = null
  /** The finger that holds the marker, and the way from that finger to the marker's place when it took hold. */
  private grip: { finger: number; offset: Point } | null = null

  constructor(private readonly scene: WorldMapComponent) {}

  onFMessage_AddWorldItem({ data: buildId }: FMessage<'AddWorldItem'>): boolean {
    // A second request while a marker stands is dropped, not queued.
    if (!buildId || this.AddingItem) return true
    const { scene } = this
    scene.marker?.hide()
    const node = instantiate(FWSAssertCaches.getPrefab(MARKER)!)
    scene.worldNode.uiNode.addChild(node)
    this.AddingItem = node.getComponent(WorldAddingItem)!
    this.AddingItem.UpdateItem(buildId, scene.pools)
    this.moveTo(scene.convertToContainerPosition(point(screen.visible.width / 2, screen.visible.height / 2)))
    return true
  }

  onFMessage_WorldSureAddItem(): boolean {
    // Sending comes before `leave`, which clears `AddingItem`. The request copies the place and
    // id, so its answer doesn't need the marker.
    if (this.AddingItem) this.SendAddItemToServer(this.AddingItem)
    this.leave()
    return true
  }

  onFMessage_WorldCnacleAddItem(): boolean {
    this.leave()
    return true
  }

  leave(): void {
    const marker = this.AddingItem
    if (!marker) return
    this.AddingItem = null
    this.onTouchEnd()
    // The lines belong to the pools but hang under the marker, so they are taken off before the
    // node is destroyed with its children.
    removeLines(this.scene.pools, marker.AroundNode)
    marker.node.destroy()
  }

  // ── dragging ──
  // The touch is not kept: `allowMove` holds the camera still, and a tap on the marker remains a tile click.

  onTouchBegin(finger?: TouchPoint): void {
    this.onTouchEnd()
    const marker = this.AddingItem
    if (!finger || !marker) return
    const at = finger.localPoint
    const { x, y } = tileAt(at)
    if (!marker.CheckItemTouched(x, y)) return
    // With the marker at (100, 60) and the finger at (90, 70) the offset is (10, -10), so moving
    // the finger to (120, 80) asks for (130, 70).
    this.grip = { finger: finger.id, offset: point(marker.node.x - at.x, marker.node.y - at.y) }
    this.scene.allowMove = false
  }

  onTouchMove(finger?: TouchPoint): void {
    const { grip } = this
    if (!grip || finger?.id !== grip.finger) return
    this.moveTo(point(finger.localPoint.x + grip.offset.x, finger.localPoint.y + grip.offset.y))
  }

  onTouchEnd(): void {
    if (this.grip) this.scene.allowMove = true
    this.grip = null
  }

  onTouchCancel(): void {
    this.onTouchEnd()
  }

  private moveTo(position: Point) {
    const marker = this.AddingItem!
    const tile = tileAt(position)
    // `UpdatePos` is false while the tile stays the same, so the marker jumps from tile centre to
    // tile centre.
    if (marker.UpdatePos(tile.x, tile.y)) marker.node.position = tileCentre(tile)
  }

  // ── the server ──

  private SendAddItemToServer({ X, Y, ItemId: buildId }: WorldAddingItem) {
    // The marker counts from the top tile of its four, the request names the bottom one: top (10,
    // 20) is sent as (10, 22).
    NET.send(RequestId.ALLIANCE_CREATE_TERRITORY, { x: X, y: Y + 2, buildId }, ({ ok }) => {
      const { Alliance } = DATA.UserData
      // The donation panel needs the new building's id.
      if (ok && Alliance.isInAlliance())
        Alliance.territoryData.sendCmdGetTerritoryInfo(() => this.offerDonation(buildId))
    })
  }

  private offerDonation(buildId: number) {
    const building = DATA.UserData.Alliance.territoryData.getTerritoryItemDataById(buildId)
    // No question is asked without the building's uid, which the panel needs, or once the map is
    // gone.
    if (!building?.Uid || !this.scene.isLive()) return
    CONFIRM.ask({
      content: LOCAL.getText('league_build_005', building.Name),
      title: LOCAL.getText('102252'),
      delegate: this.scene,
      sureCallBack: () => UI.OpenUI('AllianceBuildingPanel', building.Uid),
      btnSureString: LOCAL.getText('league_build_006'),
    })
  }
}
