import { device, host } from '@/engine'
import type { Surroundings } from './StandInApp'

const DEVICE_ID = 'device_id'
/** The languages of the game. */
const SPOKEN = /^(zh|en|ja|ru)\b/i
const CHINESE = /^zh\b/i
const TRADITIONAL = /hant|tw|hk|mo/i

/** What the page knows. `/?player=new` plays a ready-made player of that kind, `/?android` on such a phone. */
export function pageSurroundings(): Surroundings {
  const query = new URLSearchParams(location.search)
  const kind = query.get('player')
  const id = deviceId()
  return {
    address: location.origin,
    account: kind ? `${kind}:${id}` : id,
    language: iphoneName(navigator.languages.find(one => SPOKEN.test(one)) ?? 'en'),
    system: query.has('android') ? 'android' : 'ios',
    isTestBuild: import.meta.env.DEV && query.has('develop'),
    // A browser may refuse, and the game doesn't wait for an answer.
    copy: text => void navigator.clipboard?.writeText(text).catch(() => {}),
  }
}

function deviceId(): string {
  const { storage } = device()
  const known = storage.get(DEVICE_ID)
  if (known) return known
  const id = `guest-${host().random().toString(36).slice(2, 12)}`
  try {
    storage.set(DEVICE_ID, id)
  } catch {
    // The storage is full. The id lasts as long as the page.
  }
  return id
}

function iphoneName(language: string): string {
  if (!CHINESE.test(language)) return language
  return TRADITIONAL.test(language) ? 'zh-Hant' : 'zh-Hans'
}
