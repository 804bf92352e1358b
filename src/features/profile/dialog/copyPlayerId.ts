import { LOCAL } from '@/core/local'
import { DATA } from '@/data'
import { PlatformCommon } from '@/platform'
import { UI } from '@/ui'

export function copyPlayerId(): void {
  const success = () => UI.ShowTips(LOCAL.getText('110009'))
  PlatformCommon.setClipboardData({ data: DATA.UserData.StrUid, success })
}
