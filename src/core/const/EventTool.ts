import { X } from '@/framework/errors'
import { EVENT } from '@/framework/events'

/** Emits for the handlers of server pushes, which must go on whatever happens. */
export const EventTool = {
  emit<E extends string>(...event: Parameters<typeof EVENT.emit<E>>): void {
    try {
      EVENT.emit<E>(...event)
    } catch (error) {
      X.error(error)
    }
  },
}
