import type { Payment } from '../runtime'

type Listener = (answer: unknown) => void

/** What each of the web editions does in its own way. */
export interface EditionModule {
  init(): void
  doLogin(success?: Listener, failure?: Listener): void
  doPay(payment: Payment): void
  doShare(data: object): void
}
