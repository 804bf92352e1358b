import { GLOBAL } from '@/data'
import { ComponentBase } from '@/framework/component'
import { EVENT } from '@/framework/events'
import { LocalStorageUtils } from '@/framework/storage'

const TAPS = 5

/** Taps on a copy-id button complete what `SwitchGesture` has armed: the next start opens the developer login. */
export class CopyGesture extends ComponentBase {
  override cpnEnable(): void {
    EVENT.on('PlayerIdCopied', this.onCopied, this)
  }

  override cpnDisable(): void {
    EVENT.off('PlayerIdCopied', this.onCopied, this)
  }

  private onCopied(copyCount: number) {
    if (GLOBAL.isDevelop && copyCount >= TAPS && LocalStorageUtils.get('OpenServerList') === '1')
      LocalStorageUtils.set('OpenServerList', '2')
  }
}
