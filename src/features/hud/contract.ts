import type { Node } from '@/engine'
import type { ResFly } from './fly'

declare module '@/framework/service' {
  interface Services {
    /** There while the main screen shows. */
    mainUI: {
      readonly bagNode: Node | null
      /** The node of an entry of `addToMainScreen`. */
      findEntry(name: string): Node | null
      startAlert(): void
      stopAlert(): void
      /** These three make room for a bar that rises from the screen's foot. */
      playHideIcons(): void
      playShowIcons(): void
      questUpDown(up: boolean): void
    }
    /** Films the screen, in an edition that can. It hears and sends the messages `MVC_Record_…`. */
    recorder: { readonly InitRecordMgSuccess: boolean }
    /** Flies icons of a reward to their counters. */
    resFly: typeof ResFly
  }
}
