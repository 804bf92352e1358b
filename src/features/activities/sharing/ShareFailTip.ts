import { BaseUI, UI } from '@/ui'

/** Explains how to share, after a share that didn't count. */
export class ShareFailTip extends BaseUI {
  static ShowView(): void {
    UI.OpenUI('ShareFailTip')
  }
}
