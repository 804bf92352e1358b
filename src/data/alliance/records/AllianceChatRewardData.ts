import type { ChatPresent } from '#/protocol/alliance'

/** A red packet in the alliance's chat. Times are server seconds. */
export class AllianceChatRewardData {
  readonly Id: number | string
  readonly Aid: number
  readonly Type: number
  readonly Reward: number
  readonly Multiple: number
  readonly Start: number
  readonly End: number
  /** The giver's profile as a JSON text. */
  readonly Player: string

  constructor(data: ChatPresent) {
    this.Id = data.id
    this.Aid = data.aid
    this.Type = data.type
    this.Reward = data.reward
    this.Multiple = data.multiple
    this.Start = data.start
    this.End = data.end
    this.Player = data.player
  }
}
