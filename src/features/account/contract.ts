import type { developerLogin } from './developer/developerLogin'
import type { changeServer } from './servers/changeServer'

declare module '@/framework/service' {
  interface Services {
    changeServer: typeof changeServer
    /** A developer picks the server by hand. */
    developerLogin: typeof developerLogin
  }
}
