import { provide } from '@/framework/service'

declare module '@/framework/service' {
  interface Services {
    userData: UserData
  }
}

/** All that the client knows of its player. */
export class UserData {
  /** 0 before the first login. */
  UID = 0
  ServerId = 0
}

provide('userData', () => new UserData())
