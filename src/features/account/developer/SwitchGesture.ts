import { LOCAL } from '@/core/local'
import { GLOBAL } from '@/data'
import { LocalStorageUtils } from '@/framework/storage'
import { PlatformCommon } from '@/platform'
import { CONFIRM } from '@/ui'

/** Rows of the settings. Each is tapped twice, so the settings end as they began. */
const SEQUENCE = [1, 2, 3, 4, 4, 3, 2, 1]

/**
 * A developer's hidden gesture on the settings. "Yes" to its question marks the character for deletion at the next
 * login; "no" arms the developer login, which `CopyGesture` completes.
 */
export class SwitchGesture {
  private KillCount = 0

  tap(row: number): void {
    if (!GLOBAL.isDevelop) return
    this.KillCount = row === SEQUENCE[this.KillCount] ? this.KillCount + 1 : Number(row === SEQUENCE[0])
    if (this.KillCount < SEQUENCE.length) return
    this.KillCount = 0
    const kill = () => {
      LocalStorageUtils.set('KillAccount', '1')
      PlatformCommon.exitMiniProgram({})
    }
    const arm = () => LocalStorageUtils.set('OpenServerList', '1')
    CONFIRM.ask({
      content: LOCAL.getText('100141'),
      title: LOCAL.getText('100142'),
      delegate: this,
      sureCallBack: kill,
      cancelCallBack: arm,
    })
  }
}
