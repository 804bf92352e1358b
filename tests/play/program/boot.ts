import { allPictures, picture } from '#/assets/art/catalogue'
import { boot as start } from '@/boot'
import { GLOBAL } from '@/data'
import { installAssets } from '@/engine'
import { serviceInUse } from '@/framework/service'
import { installStandInApp } from '@/platform/app/StandInApp'

/** Starts the game as the account's player does, in English. Of its pictures only the sizes are there. */
export function boot(account: string, system?: 'ios' | 'android'): void {
  installAssets({ pictures: { find: picture, paths: allPictures } })
  installStandInApp({ account, system, language: 'en-US', address: 'http://game.local' })
  GLOBAL.skipsWelcome = true
  start()
}

/** The clouds have parted over a scene in which one can play. */
export function isPlaying(): boolean {
  const scenes = serviceInUse('scenes')
  return scenes !== undefined && scenes.CurSceneName !== 'Login' && !scenes.isSwitching
}
