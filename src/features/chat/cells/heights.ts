// The heights of the list's cells, reckoned from their characters without building them.
import { GameTools } from '@/core/tools'
import type { ChatInfoData } from '../model/ChatInfoData'

export type CellKind = 'chat' | 'system' | 'exchange'

/** How the words of a bubble are set. */
export const BUBBLE_WORDS = { fontFamily: 'body', fontSize: 22, lineHeight: 28, maxWidth: 374 } as const
/** A cell's height besides its words. */
export const AROUND_WORDS = 72
/** Between two notices. */
export const GAP = 15
const CARD_HEIGHT = 120
/** The characters of a line in a private conversation, narrow ones too. */
const PRIVATE_LINE = 17

export const kindOf = ({ IsExchange, IsSystem }: ChatInfoData): CellKind =>
  IsExchange ? 'exchange' : IsSystem ? 'system' : 'chat'

/** Only the alliance channel shows links. */
export const linkOf = (record: ChatInfoData) =>
  record.isAllianceMsg() ? record.ChatShareLinkData() : undefined

export type Measure = (record: ChatInfoData) => number

export const heightInChannel: Measure = record => {
  if (record.IsExchange || linkOf(record)) return CARD_HEIGHT
  if (record.IsSystem) return GAP + GameTools.getStringResizeByLength(record.Msg, 20, 34, 610)[0]
  const { fontSize, lineHeight } = BUBBLE_WORDS
  return heightOfLines(GameTools.getStringResizeByLength(record.Msg, fontSize, lineHeight, 350)[1])
}

export const heightInPrivate: Measure = ({ Msg }) => heightOfLines(Math.ceil(Msg.length / PRIVATE_LINE))

const heightOfLines = (lines: number) => AROUND_WORDS + BUBBLE_WORDS.lineHeight * Math.max(lines, 1)

/** The width of a bubble's words: room for one more character than a short message has. */
export const widthOfWords = ({ length }: string): number =>
  length > 16 ? BUBBLE_WORDS.maxWidth : BUBBLE_WORDS.fontSize * (length + 1)
