import { GLOBAL } from '@/data'
import { ComponentBase } from '@/framework/component'
import { hearing } from '@/framework/events'
import { LocalStorageUtils } from '@/framework/storage'

const TAPS = 5

/** Taps on a copy-id button complete what `SwitchGesture` has armed: the next start opens the developer login. */
export class CopyGesture extends ComponentBase {
  static override readonly hears = hearing<CopyGesture>({ PlayerIdCopied: 'onCopied' })

  onCopied(copyCount: number): void {
    if (GLOBAL.isDevelop && copyCount >= TAPS && LocalStorageUtils.get('OpenServerList') === '1')
      LocalStorageUtils.set('OpenServerList', '2')
  }
}
