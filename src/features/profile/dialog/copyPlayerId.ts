/*
 * Copies the player's id to the clipboard, with a tip once that succeeds.
 */
import { DATA } from '@/data'
import { PlatformCommon } from '@/platform'
import { tip } from '@/ui'

export function copyPlayerId(): void {
  const success = () => tip('110009')
  PlatformCommon.setClipboardData({ data: DATA.UserData.StrUid, success })
}
