import type { LoginReply } from '#/protocol'
import { GameDefine } from '@/core/const'
import { SOUND } from '@/core/sound'
import { provide } from '@/framework/service'
import { type AllOf, takeFields, takeMethods } from '@/framework/tool'
import { Exchanges } from '../alliance/Exchanges'
import { OwnAlliance } from '../alliance/OwnAlliance'
import { Rallies } from '../alliance/Rallies'
import { Boxes } from '../bag/Boxes'
import { Items } from '../bag/Items'
import { Buffs } from '../buffs/Buffs'
import { CoinTree } from '../coins/CoinTree'
import { Harvest } from '../coins/Harvest'
import { Equipment } from '../equipment/Equipment'
import { Friends } from '../friends/Friends'
import { Heroes } from '../heroes/Heroes'
import { Adventures } from '../home/Adventures'
import { Areas } from '../home/Areas'
import { Armies } from '../home/Armies'
import { Buildings } from '../home/Buildings'
import { Ground } from '../home/Ground'
import { HomeGrid } from '../home/HomeGrid'
import { MergeCaps } from '../home/MergeCaps'
import { Points } from '../home/Points'
import { Visit } from '../home/Visit'
import { OrderQueues } from '../hospital/OrderQueues'
import { Looks } from '../looks/Looks'
import { Mails } from '../mail/Mails'
import { Means } from '../means/Means'
import { Mine } from '../mining/Mine'
import { Consents } from '../player/Consents'
import { Counters } from '../player/Counters'
import { Identity } from '../player/Identity'
import { LocalData } from '../player/LocalData'
import { PlatformAccount } from '../player/PlatformAccount'
import { Progress } from '../player/Progress'
import { Servers } from '../player/Servers'
import { Switches } from '../player/Switches'
import { WorldPlace } from '../player/WorldPlace'
import { OwnProfile } from '../profile/OwnProfile'
import { Chapters } from '../quests/Chapters'
import { DailyQuests } from '../quests/DailyQuests'
import { GrowRoad } from '../quests/GrowRoad'
import { MainQuests } from '../quests/MainQuests'
import { Sciences } from '../science/Sciences'
import { TimeDowns } from '../science/TimeDowns'
import { FreeGold } from '../share/FreeGold'
import { Sharing } from '../share/Sharing'
import { DailyGifts } from '../shop/DailyGifts'
import { Purchases } from '../shop/Purchases'
import { WorldState } from '../world/WorldState'
import { fill, type LoginSteps } from './fill'

declare module '@/framework/service' {
  interface Services {
    userData: UserData
  }
}

const { Music, Sound } = GameDefine.UserSettingKey

/** The subjects. Their members become members of `UserData`, so each name exists once. */
const PARTS = [
  Adventures,
  Areas,
  Armies,
  Boxes,
  Buffs,
  Buildings,
  Chapters,
  CoinTree,
  Consents,
  Counters,
  DailyGifts,
  DailyQuests,
  Equipment,
  Exchanges,
  FreeGold,
  Friends,
  Ground,
  GrowRoad,
  Harvest,
  Heroes,
  HomeGrid,
  Identity,
  Items,
  LocalData,
  Looks,
  Mails,
  MainQuests,
  Means,
  MergeCaps,
  OrderQueues,
  OwnAlliance,
  OwnProfile,
  PlatformAccount,
  Points,
  Progress,
  Purchases,
  Rallies,
  Sciences,
  Servers,
  Sharing,
  Switches,
  TimeDowns,
  Mine,
  Visit,
  WorldPlace,
  WorldState,
] as const

export interface UserData extends AllOf<typeof PARTS> {}

/**
 * All that the client knows of its player: one flat record for its readers, made of a class for each subject.
 * What others listen to changes only by its own methods: they store first and emit afterwards, so a listener finds the new
 * state. A single value to which nobody listens, such as the island's zoom, may be written by the feature that owns it.
 */
// biome-ignore lint/suspicious/noUnsafeDeclarationMerging: the constructor takes over the fields of all parts
export class UserData {
  constructor() {
    takeFields(this, PARTS)
    SOUND.setBgEnable(this.getCommonLocalData(Music, 1) === 1)
    SOUND.setEffectEnable(this.getCommonLocalData(Sound, 1) === 1)
  }

  /** Applies the login reply. It runs again after a reconnect, on a store that is already filled. */
  UpdateData(reply: Partial<LoginReply>): void {
    fill(this, reply as LoginReply, STEPS)
  }
}

takeMethods(UserData, PARTS)

const STEPS: LoginSteps = {}
for (const Part of PARTS) {
  const steps = 'login' in Part ? Part.login : {}
  const taken = Object.keys(steps).find(key => key in STEPS)
  if (taken)
    throw new Error(`${Part.name} has a second login step "${taken}". Add to the first, or rename it.`)
  Object.assign(STEPS, steps)
}

provide('userData', () => new UserData())
