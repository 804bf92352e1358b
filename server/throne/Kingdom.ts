import throne_buff from '#/content/tables/throne/throne_buff'
import { KINGS_GIFT, TOO_GREAT_FOR_GIFT } from '#/content/tables/throne/throne_gift'
import throne_title from '#/content/tables/throne/throne_title'
import type { Reign, Subject } from '#/protocol/throne'
import { ThroneTitle } from '@/core/const/world'
import { PlayerInfoTool } from '@/core/sprite/PlayerInfoTool'
import { dailySlice } from '../core/dailySlice'
import type { GameServer } from '../core/GameServer'
import type { Player } from '../core/Player'
import { sharedSlice } from '../core/Slices'
import { seconds } from '../core/time'
import { tellChanges } from '../home/changes'
import { progressOf } from '../player/progress'
import { profileOf } from '../profile/feature'
import { cityOf } from '../world/cities/City'
import { showCity } from '../world/cities/settling'
import { worldOf } from '../world/World'

const REIGNS_KEPT = 30

export const subjectOf = (player: Player): Subject => ({
  uid: player.uid,
  playerInfo: JSON.stringify({ ...profileOf(player), level: progressOf(player).level }),
})

/**
 * What a player has had from kings today: rows of "throne_gift", and the gift to newcomers. A reign may last two hours, so
 * its gifts alone would pay a king's friend twelve times a day.
 */
export const favoursOf = dailySlice(() => ({ gifts: new Set<number>(), isGreeted: false }))

/** Who rules the server, and what he has decided. It holds no part of the map: every sum of buffs reads it. */
export class Kingdom {
  isFight = false
  /** When the war or the peace ends, in seconds. */
  nextTime = 0
  name = ''
  notice = ''
  /** Keyed by rows of "throne_title". Only `appoint` changes it. */
  readonly officials = new Map<number, Player>()
  /** Keyed by rows of "throne_buff". */
  readonly buffs = new Map<number, { beginTime: number; endTime: number }>()
  /** Who has received each row of "throne_gift" in this reign. */
  readonly receivers = new Map<number, Player[]>()
  /** The points of the present war, or of the last one. */
  readonly scores = new Map<Player, number>()
  /** The latest comes first. */
  reigns: Reign[] = []
  private wars = 0

  constructor(private readonly server: GameServer) {}

  get king(): Player | undefined {
    return this.officials.get(ThroneTitle.King)
  }

  titleOf(player: Player): number {
    return [...this.officials].find(([, holder]) => holder === player)?.[0] ?? ThroneTitle.None
  }

  /** What the player's title and the running buffs give him. */
  buffsFor(player: Player): { id: number; val: number }[] {
    const bought = [...this.buffs.keys()].map(id => throne_buff.row(id))
    const title = throne_title.find(this.titleOf(player))
    const values = title?.buff_value.split(',') ?? []
    return [
      ...bought.map(({ buff, buff_value }) => ({ id: buff, val: buff_value })),
      ...(title?.buff.split(',').map((id, i) => ({ id: Number(id), val: Number(values[i]) })) ?? []),
    ]
  }

  /** Gives the title to a player, who loses any other one; without a player it is left vacant. */
  appoint(title: number, player?: Player): void {
    const before = this.officials.get(title)
    this.officials.delete(title)
    if (player) {
      this.officials.delete(this.titleOf(player))
      this.officials.set(title, player)
    }
    for (const one of [before, player]) {
      if (!one) continue
      cityOf(one).title = Math.max(0, this.titleOf(one))
      showCity(worldOf(this.server), one)
      tellChanges(one)
      this.tell(one)
    }
  }

  /** Begins a reign with new gifts. A king who keeps his throne keeps his officials and his notice. */
  crown(king: Player, endTime = seconds()): void {
    if (king !== this.king) {
      this.notice = ''
      for (const title of [...this.officials.keys()]) this.appoint(title)
      this.appoint(ThroneTitle.King, king)
    }
    this.receivers.clear()
    this.wars++
    const name = PlayerInfoTool.getNameFromTPlayerInfo(profileOf(king))
    this.reigns = [{ ...subjectOf(king), name, endTime }, ...this.reigns].slice(0, REIGNS_KEPT)
  }

  /** Whether the king's gift waits for the player. */
  greets(player: Player): boolean {
    return !!this.king && !favoursOf(player).isGreeted && progressOf(player).level < TOO_GREAT_FOR_GIFT
  }

  addPoints(player: Player, points: number): void {
    if (points > 0) this.scores.set(player, (this.scores.get(player) ?? 0) + points)
  }

  tellAll(): void {
    for (const player of this.server.online) this.tell(player)
  }

  tell(player: Player): void {
    const { nextTime, name, notice: desc } = this
    const isFight = Number(this.isFight)
    const king = this.king && subjectOf(this.king)
    player.push('PUSH_THRONE_INFO', {
      isFight,
      nextTime,
      num: this.wars,
      ownerUid: king?.uid,
      ownerPlayerInfo: king?.playerInfo,
      name,
      desc,
      title: this.titleOf(player),
      buff1: [...this.buffs].map(([id, times]) => ({ id, ...times })),
      buff2: [],
    })
    player.push('PUSH_THRONE_KING_GIFT', {
      kingUid: king?.uid ?? 0,
      playerInfo: king?.playerInfo,
      isGet: Number(!this.greets(player)),
      login: 1,
      isFight,
      rewardId: KINGS_GIFT,
    })
  }
}

export const kingdomOf = sharedSlice(server => new Kingdom(server))
