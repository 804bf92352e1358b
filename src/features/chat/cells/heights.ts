// The heights of the list's cells, estimated from their text without building them.
import { GameTools } from '@/core/tools'
import type { ChatInfoData } from '../model/ChatInfoData'

export type CellKind = 'chat' | 'system' | 'exchange'

export const LINE_HEIGHT = 28
const CARD_HEIGHT = 120

export const kindOf = ({ IsExchange, IsSystem }: ChatInfoData): CellKind =>
  IsExchange ? 'exchange' : IsSystem ? 'system' : 'chat'

/** Only the alliance channel shows links. */
export const linkOf = (record: ChatInfoData) =>
  record.isAllianceMsg() ? record.ChatShareLinkData() : undefined

export function heightOf(record: ChatInfoData): number {
  if (record.IsExchange) return CARD_HEIGHT
  if (record.IsSystem) return GameTools.getStringResizeByLength(record.Msg, 20, 34, 610)[0] + 15
  if (linkOf(record)) return CARD_HEIGHT
  const [, rows] = GameTools.getStringResizeByLength(record.Msg, 22, LINE_HEIGHT, 350)
  return 100 + LINE_HEIGHT * Math.max(0, rows - 1)
}
