import { FWSComponent } from '@/display/component'
import { WorldMapDisplayPools } from './pools/WorldMapDisplayPools'
import { WorldMapController } from './WorldMapController'

/** Keeps the world map's controller connected on an island, so that panels there can jump to a tile. */
export class WorldMapNoticeComponent extends FWSComponent {
  private receivers: (WorldMapController | WorldMapDisplayPools)[] = []

  override cpnEnable(): void {
    this.receivers = [WorldMapController.getInstance(), WorldMapDisplayPools.getInstance()]
    for (const receiver of this.receivers) receiver.connect()
  }

  override cpnDisable(): void {
    for (const receiver of this.receivers) receiver.disconnect()
  }
}
