/*
 * Adds `mail` to the Services interface, typed as the MailController.
 */
import type { MailController } from './MailController'

declare module '@/framework/service' {
  interface Services {
    mail: MailController
  }
}
