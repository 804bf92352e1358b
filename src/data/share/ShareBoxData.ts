import type { ShareBox, Sharer } from '#/protocol/share'
import { PlayerInfo } from '../profile'
import { eachEntry } from '../store'

/** A friend who answered a share. */
export class PlayerData {
  Uid = 0
  State = 0
  readonly PlayerInfo = new PlayerInfo()

  Update(data: Sharer): void {
    this.Uid = Number(data.uid ?? 0)
    this.State = data.state ?? 0
    this.PlayerInfo.update(data.playerInfo)
  }
}

/** The friends who answered the player's shares for one purpose, each once. */
export class ShareBoxData {
  readonly Id: number
  readonly Time: number
  readonly PlayerList: PlayerData[]

  constructor(data: ShareBox) {
    this.Id = data.id
    this.Time = data.time
    const players = new Map<string, PlayerData>()
    eachEntry(data.playerList, 'playerList', entry => {
      const player = players.get(String(entry.uid)) ?? new PlayerData()
      player.Update(entry)
      players.set(String(entry.uid), player)
    })
    this.PlayerList = [...players.values()]
  }
}
