// The heights of the list's cells, measured without building them.
import { escapeRichText, Node, RichText } from '@/engine'
import type { ChatInfoData } from '../model/ChatInfoData'

export type CellKind = 'chat' | 'system' | 'exchange'

/** How the words of a bubble and of a notice are set. */
export const BUBBLE_WORDS = { fontFamily: 'body', fontSize: 22, lineHeight: 28, maxWidth: 374 } as const
const NOTICE_WORDS = { fontFamily: 'body', fontSize: 20, lineHeight: 26, maxWidth: 456 } as const
/** A cell's height besides its words. */
export const AROUND_WORDS = 72
/** Between two notices. */
export const GAP = 15
const AROUND_NOTICE = GAP + 8
const CARD_HEIGHT = 120

export const kindOf = ({ IsExchange, IsSystem }: ChatInfoData): CellKind =>
  IsExchange ? 'exchange' : IsSystem ? 'system' : 'chat'

/** Only the alliance channel shows links. */
export const linkOf = (record: ChatInfoData) =>
  record.isAllianceMsg() ? record.ChatShareLinkData() : undefined

export function heightOf(record: ChatInfoData): number {
  if (record.IsExchange || linkOf(record)) return CARD_HEIGHT
  if (record.IsSystem) return AROUND_NOTICE + heightOfWords(record.Msg, NOTICE_WORDS)
  return AROUND_WORDS + heightOfWords(record.Msg, BUBBLE_WORDS)
}

let ruler: RichText | undefined

function heightOfWords(text: string, look: typeof BUBBLE_WORDS | typeof NOTICE_WORDS): number {
  ruler ??= new Node('ruler').addComponent(RichText)
  Object.assign(ruler, look, { text: escapeRichText(text) })
  return Math.max(ruler.node.height, look.lineHeight)
}
