import type { ShareGroup } from '#/protocol/share'

/** One text and picture that can be shared. */
export class ShareGroupData {
  readonly Id: number
  /** How likely it is drawn. */
  readonly Weight: number
  readonly Text: string
  readonly Icon: string

  constructor(data: ShareGroup) {
    this.Id = data.id
    this.Weight = data.weight
    this.Text = data.text
    this.Icon = data.icon
  }
}
