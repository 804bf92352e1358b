import type { HeadFrames, Nameplates, Owned, Skins } from '#/protocol/looks'
import { EventId } from '@/core/const'
import { EVENT } from '@/framework/events'
import { eachEntry } from '../store'

/** The expiry of each owned look by id, in server seconds; expired looks stay listed. */
type Expiries = Map<number, number | undefined>

/** How the player's city, its sign, marches and portrait look, and what else the player could choose. */
export class Looks {
  UsingCastleFace = 0
  UsingCastleNameplate = 0
  UsingArmyLineFace = 0
  UsingHeadFrame = -1
  readonly MyCastleFace: Expiries = new Map()
  readonly MyCastleNameplate: Expiries = new Map()
  readonly MyArmyLineFace: Expiries = new Map()
  readonly MyHeadFrames: Expiries = new Map()

  UpdateMyCastleFace(data?: Skins | null): void {
    if (!data) return
    this.UsingCastleFace = Number(data.useId ?? 0)
    add(this.MyCastleFace, data.list, 'skinId')
    EVENT.emit(EventId.TowerDetailUpdate)
  }

  UpdateMyCastleNameplate(data?: Nameplates | null): void {
    if (!data) return
    this.UsingCastleNameplate = Number(data.userPlateId ?? 0)
    add(this.MyCastleNameplate, data.nameplates, 'plateId')
  }

  UpdateMyArmyLineFace(data?: Skins | null): void {
    if (!data) return
    this.UsingArmyLineFace = Number(data.useId ?? 0)
    add(this.MyArmyLineFace, data.list, 'skinId')
  }

  UpdateMyHeadFrames(data?: HeadFrames | null): void {
    if (!data) return
    this.UsingHeadFrame = Number(data.headframeId ?? 0)
    add(this.MyHeadFrames, data.headframe, 'headFrameId')
  }
}

function add<Key extends string>(owned: Expiries, list: Owned<Key>[] | undefined, key: Key) {
  eachEntry(list, key, look => owned.set(Number(look[key]), look.endTime))
}
