import { PlatformCommon } from '@/platform'
import { BaseUI, tip } from '@/ui'
import { storePage } from '../addresses'

/** Explains how to carry the account over into the app. */
export class MigrateAccountPanel extends BaseUI {
  onCopyClick(): void {
    PlatformCommon.setClipboardData({ data: storePage(), success: () => tip('APP004') })
  }
}
