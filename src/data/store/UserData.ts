import { provide } from '@/framework/service'
import { Counters } from '../player/Counters'
import { Identity } from '../player/Identity'
import { WorldPlace } from '../player/WorldPlace'
import { fill, type LoginReply, type LoginSteps } from './fill'

declare module '@/framework/service' {
  interface Services {
    userData: UserData
  }
}

const PARTS = [Counters, Identity, WorldPlace]

export interface UserData extends Counters, Identity, WorldPlace {}

/**
 * All that the client knows of its player: one flat record for its readers, made of a class for each subject.
 * Only its own methods change it. They store first and emit afterwards, so a listener finds the new state.
 */
// biome-ignore lint/suspicious/noUnsafeDeclarationMerging: the constructor takes over the fields of all parts
export class UserData {
  constructor() {
    for (const Part of PARTS) Object.assign(this, new Part())
  }

  /** Takes the login reply. After a reconnection it comes again, and finds the store filled. */
  UpdateData(reply: LoginReply): void {
    fill(this, reply, STEPS)
  }
}

for (const { prototype } of PARTS) {
  const { constructor: _, ...members } = Object.getOwnPropertyDescriptors(prototype)
  Object.defineProperties(UserData.prototype, members)
}
const STEPS: LoginSteps = Object.assign({}, ...PARTS.map(part => part.login))

provide('userData', () => new UserData())
