import type { SharePoint } from '#/protocol/share'
import { service } from '@/framework/service'
import type { ShareGroupData } from './ShareGroupData'

/** A place in the game from which players share. */
export class ShareData {
  readonly Id: number
  readonly Type: number
  /** The box that collects the friends who helped; 0 is none. */
  readonly ShareBoxId: number
  readonly Para?: string | number
  /** A row of the table "reward". */
  readonly Reward?: number
  readonly IsOn: unknown
  private readonly groups: string[]

  constructor(data: SharePoint) {
    this.Id = data.id
    this.Type = data.type
    this.ShareBoxId = data.shareBoxId
    this.Para = data.para
    this.Reward = data.reward
    this.IsOn = data.ison
    this.groups = String(data.groupId ?? '').split('|')
  }

  /** The texts and pictures that a share draws from. */
  get GroupList(): ShareGroupData[] {
    return this.groups
      .map(id => service('userData').getShareGroupDataById(id))
      .filter(group => group !== undefined)
  }
}
