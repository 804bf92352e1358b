import { PlayerInfo } from '../../profile'

/** The player and alliance that hold a site; 0 and empty when nobody does. */
export class WorldOwnerData {
  Uid = 0
  Name = ''
  PlayerInfo = new PlayerInfo()
  Aid = 0
  AName = ''
  ATage = ''
  ATotem = 0
  AColor = 0

  constructor(data?: Record<string, any> | null) {
    if (!data?.uid) return
    this.Uid = data.uid
    this.Name = data.name
    this.PlayerInfo.update(data.playerInfo)
    if (!(data.aid > 0)) return
    this.Aid = data.aid
    this.AName = data.a_name
    this.ATage = data.a_tag
    this.ATotem = data.a_totem
    this.AColor = data.a_color
  }
}
