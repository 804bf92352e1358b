import type { MailController } from './MailController'

declare module '@/framework/service' {
  interface Services {
    mail: MailController
    /** Whether marches are set up in the army selector instead of on the battle screen. */
    battleReports: { readonly enabled: boolean }
  }
}
