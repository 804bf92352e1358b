import { isGoodName, isGoodTag, nameFault, tagFault } from '@/data/alliance/nameRules'
import type { EditBox, Node } from '@/engine'
import { ComponentBase } from '@/framework/component'
import { NET, type Reply, RequestId } from '@/net'
import { tip } from '@/ui'

type Checked = (reply: Reply<{ statusCode: number }>) => void

const RULES = {
  name: {
    faultOf: nameFault,
    isGood: isGoodName,
    check: (name: string, done: Checked) => NET.send(RequestId.ALLIANCE_CHECK_NAME_CANUSE, { name }, done),
  },
  tag: {
    faultOf: tagFault,
    isGood: isGoodTag,
    check: (tag: string, done: Checked) => NET.send(RequestId.ALLIANCE_CHECK_TAG_CANUSE, { tag }, done),
  },
}

/** The box for an alliance's name or tag. A mark tells, as the player types, whether the text can be used. */
export class CheckedBox extends ComponentBase {
  box!: EditBox
  canUse!: Node
  cantUse!: Node
  kind: keyof typeof RULES = 'name'

  /** The last text sent for a check, to which a forbidden character returns the box, and the server's answer. */
  private last: { text: string; isFree?: boolean } = { text: '' }
  /** The box began with the alliance's own text, so an empty one is a mistake. */
  private isChange = false

  fill(text: string): void {
    this.box.text = text
    this.isChange = text !== ''
    this.last = { text, isFree: this.isChange || undefined }
    this.mark(this.last.isFree)
  }

  onTextChange(): void {
    const { faultOf, isGood, check } = RULES[this.kind]
    const fault = faultOf(this.box.text)
    if (fault) {
      tip(fault)
      this.box.text = this.last.text
    }
    const { text } = this.box
    if (text === '') return this.mark(this.isChange ? false : undefined)
    if (!isGood(text)) return this.mark(false)
    if (text === this.last.text && (fault || this.isChange)) return this.mark(this.last.isFree)
    const asked: typeof this.last = { text }
    this.last = asked
    this.mark(undefined)
    check(text, ({ data }) => {
      if (!data) return
      asked.isFree = data.statusCode === 0
      if (this.isLive() && this.box.text === text) this.mark(asked.isFree)
    })
  }

  /** `undefined` shows neither mark. */
  private mark(isUsable: boolean | undefined) {
    this.canUse.active = isUsable === true
    this.cantUse.active = isUsable === false
  }
}
