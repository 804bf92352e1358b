import type { SiteOwner } from '#/protocol/worldSites'
import { PlayerInfo } from '../../profile'

/** The player and alliance that hold a site; 0 and empty when nobody does. */
export class WorldOwnerData {
  Uid = 0
  Name = ''
  PlayerInfo = new PlayerInfo()
  Aid = 0
  /** What follows is only valid while `Aid` is above 0. */
  AName = ''
  ATage = ''
  ATotem = 0
  AColor = 0

  UpdateData(data?: SiteOwner | null): void {
    if (data?.uid == null) return void Object.assign(this, new WorldOwnerData())
    this.Uid = Number(data.uid)
    this.Name = data.name
    this.Aid = Number(data.aid)
    this.PlayerInfo.update(data.playerInfo)
    if (!(data.aid > 0)) return
    this.AName = data.a_name
    this.ATage = data.a_tag
    this.ATotem = data.a_totem
    this.AColor = data.a_color
  }
}
