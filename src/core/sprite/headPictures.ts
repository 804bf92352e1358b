import { findService, service } from '@/framework/service'

const FOLDER = '/assets/images/headpic/'

/** The head of a player who has chosen none. */
export const DEFAULT_HEAD = 'headpic/captain'

/** The address of a built-in head picture. */
export function GetIconURL(name: string): string {
  const { ResourceUrl, DynImgVer } = service('global')
  return `${ResourceUrl}/DynRes${FOLDER}${name}_${DynImgVer}.png`
}

/** Rewrites stored addresses of built-in pictures from older versions to the current ones. */
export function fixIconUrl(url: string): string {
  if (!url.startsWith('http')) return url
  const builtIn = findService('platform')?.getHeadFileNames() ?? []
  const name = builtIn.find(name => url.includes(FOLDER + name))
  return name ? GetIconURL(name) : url
}
