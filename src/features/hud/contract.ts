import type { Node, Point, Rect } from '@/engine'
import type { ResFly } from './fly'

declare module '@/framework/service' {
  interface Services {
    /** Available while the main screen is shown. */
    mainUI: {
      readonly bagNode: Node | null
      /** The node of an entry of `addToMainScreen`. */
      findEntry(name: string): Node | null
      /** How far something on the map, in this box of the screen, has to move to lie clear of the buttons. */
      wayClear(box: Rect): Point
      /** Warns while the store knows of attacks. */
      showAlert(): void
      /** These three make room for a bar that rises from the screen's foot. */
      playHideIcons(): void
      playShowIcons(): void
      questUpDown(up: boolean): void
    }
    /** The screen recorder, in editions that have one. It receives and sends the `MVC_Record_…` messages. */
    recorder: { readonly InitRecordMgSuccess: boolean }
    /** Flies icons of a reward to their counters. */
    resFly: typeof ResFly
  }
}
