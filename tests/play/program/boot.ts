import { allPictures, picture } from '#/assets/art/catalogue'
import { boot as start } from '@/boot'
import { GLOBAL } from '@/data'
import { installAssets } from '@/engine'
import { serviceInUse } from '@/framework/service'
import { installStandInApp } from '@/platform/app/StandInApp'
import { installStandInMini } from '@/platform/mini/standIn/install'
import type { Phone } from '../World'

/** Starts the game as the account's player does, in English. Of its pictures only the sizes are there. */
export function boot(account: string, { system, edition, query = {} }: Phone = {}) {
  installAssets({ pictures: { find: picture, paths: allPictures } })
  const surroundings = { account, system, language: 'en-US', address: 'http://game.local' }
  const mini = edition === 'mini' ? installStandInMini(surroundings, query) : undefined
  if (!mini) installStandInApp(surroundings)
  GLOBAL.skipsWelcome = true
  start()
  return mini
}

/** The clouds have parted over a scene in which one can play, and an island has ended its opening zoom. */
export function isPlaying(): boolean {
  const scenes = serviceInUse('scenes')
  if (!scenes || scenes.CurSceneName === 'Login' || scenes.isSwitching) return false
  return !serviceInUse('ui')?.HomeMap?.SceneOpenAniming
}
