import { EventId } from '@/core/const'
import { EVENT } from '@/framework/events'
import { eachEntry } from '../store'

type Data = Record<string, any>
/** The expiry of each owned look by id, in server seconds; expired looks stay listed. */
type Owned = Map<number | string, number>

/** How the player's city, its sign, marches and portrait look, and what else the player could choose. */
export class Looks {
  UsingCastleFace = 0
  UsingCastleNameplate = 0
  UsingArmyLineFace = 0
  UsingHeadFrame = -1
  readonly MyCastleFace: Owned = new Map()
  readonly MyCastleNameplate: Owned = new Map()
  readonly MyArmyLineFace: Owned = new Map()
  readonly MyHeadFrames: Owned = new Map()

  UpdateMyCastleFace(data?: Data | null): void {
    if (!data) return
    this.UsingCastleFace = data.useId ?? 0
    add(this.MyCastleFace, data.list, 'skinId')
    EVENT.emit(EventId.TowerDetailUpdate)
  }

  UpdateMyCastleNameplate(data?: Data | null): void {
    if (!data) return
    this.UsingCastleNameplate = data.userPlateId ?? 0
    add(this.MyCastleNameplate, data.nameplates, 'plateId')
  }

  UpdateMyArmyLineFace(data?: Data | null): void {
    if (!data) return
    this.UsingArmyLineFace = data.useId ?? 0
    add(this.MyArmyLineFace, data.list, 'skinId')
  }

  UpdateMyHeadFrames(data?: Data | null): void {
    if (!data) return
    this.UsingHeadFrame = data.headframeId ?? 0
    add(this.MyHeadFrames, data.headframe, 'headFrameId')
  }
}

function add(owned: Owned, list: Data[] | undefined, key: string) {
  eachEntry(list, key, look => owned.set(look[key], look.endTime))
}
