import { LumShareInterface } from '../sdk/LumShareInterface'
import { LumShareMg } from '../sdk/LumShareMg'
import { LumShareSDKController } from './LumShareSDKController'

/** The share service with its host: the code that loads after the first login. */
export const shareSdk = {
  facade: LumShareInterface,
  host: LumShareSDKController,
  purge: () => LumShareMg.purge(),
}
