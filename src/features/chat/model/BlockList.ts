import { LOCAL } from '@/core/local'
import { EVENT } from '@/framework/events'
import { NET, RequestId } from '@/net'
import { tip, UI } from '@/ui'

export interface BlockEntry {
  uid: string
  name: string
  avatar: string
}

interface Change {
  /** The stored text after the change, or nothing if there is nothing to change any more. */
  text(): string | undefined
  tipId: string
}

type Uid = string | number

const MOST = 50

/** The stored text has no escapes: a name gets the full-width marks, an address their percent codes. */
const plainName = (name: string) => name.replaceAll(',', '，').replaceAll(';', '；')
const plainAddress = (address: string) => address.replace(/[,;]/g, encodeURIComponent)
const write = ({ uid, name, avatar }: BlockEntry) => `${uid},${name},${avatar}`

/**
 * The players whose messages are not shown. The server keeps them as one text, so a change takes effect when the
 * server has accepted it; "BlockListChanged" is emitted then.
 */
export class BlockList {
  /** A plain object, which lists numeric uids in rising order. */
  private _blockList: Record<string, BlockEntry> = Object.create(null)
  private _blockStr = ''
  private _blockcnt = 0
  /** The first is on its way. Each request replaces the whole text, so they must take turns. */
  private readonly changes: Change[] = []

  load(text?: string | null): void {
    this._blockStr = text ?? ''
    this._blockList = Object.create(null)
    this._blockcnt = 0
    for (const piece of this._blockStr.split(';')) {
      const [uid = '', name = '', avatar] = piece.split(',')
      if (avatar === undefined) continue
      this._blockList[uid] = { uid, name, avatar }
      this._blockcnt++
    }
  }

  getBlockList(): BlockEntry[] {
    return Object.values(this._blockList)
  }

  isBlockPlayer(uid: Uid): boolean {
    return uid in this._blockList
  }

  ifFullBlockList(): boolean {
    return this._blockcnt >= MOST
  }

  /** False if the player can't be added; a tip has said why. */
  addBlockPlayer(uid: Uid, name = '', avatar = ''): boolean {
    if (this.isFull()) return false
    if (this.isBlockPlayer(uid)) {
      UI.ShowTips(LOCAL.getText('100512') + name)
      return false
    }
    const entry = write({ uid: plainName(String(uid)), name: plainName(name), avatar: plainAddress(avatar) })
    // The list may have filled up while this change waited for its turn.
    const text = () =>
      this.isBlockPlayer(uid) || this.isFull() ? undefined : [this._blockStr, entry].filter(Boolean).join(';')
    this.ask({ text, tipId: '100513' })
    return true
  }

  /** Says so, too. */
  private isFull(): boolean {
    if (this.ifFullBlockList()) tip('100456')
    return this.ifFullBlockList()
  }

  removeBlockPlayer(uid: Uid): void {
    const others = () => this.getBlockList().filter(entry => entry.uid !== String(uid))
    const text = () => (this.isBlockPlayer(uid) ? others().map(write).join(';') : undefined)
    this.ask({ text, tipId: '100514' })
  }

  private ask(change: Change) {
    if (this.changes.push(change) === 1) this.sendFirst()
  }

  private sendFirst() {
    const [change] = this.changes
    if (!change) return
    const next = () => {
      this.changes.shift()
      this.sendFirst()
    }
    const chatBlock = change.text()
    if (chatBlock === undefined) return next()
    NET.send(RequestId.SaveChatBlockList, { chatBlock }, ({ ok }) => {
      if (ok) {
        this.load(chatBlock)
        tip(change.tipId)
        EVENT.emit('BlockListChanged')
      }
      next()
    })
  }
}
