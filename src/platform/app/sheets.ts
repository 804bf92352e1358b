import { GLOBAL } from '@/data'
import { setTimer } from '@/engine'
import { serviceInUse } from '@/framework/service'

// What a phone shows over the game, for every stand-in platform.

export type VideoOutcome = 'watched' | 'closed' | 'failed'

/** Shows the link of a share. Only the mini-game edition acts on a link, so the link leads there. */
export function showShareSheet(
  { title = '', query = '' }: { title?: string; query?: string },
  done: (isSent: boolean) => void = () => {},
): void {
  const link = `${new URL(GLOBAL.ResourceUrl).origin}/?edition=mini&${encoded(query)}`
  serviceInUse('ui')?.OpenUI('ShareSheet', title, link, isSent => setTimer(() => done(isSent)))
}

/** The values of a share come as they are, and a web address needs them encoded. */
const encoded = (query: string) =>
  query.replace(/^&|&$/g, '').replace(/=([^&]*)/g, (_, value: string) => `=${encode(value)}`)

/** A name cut in the middle of an emoji would make the encoding throw. */
const encode = (value: string) => encodeURIComponent(value.replace(/\p{Surrogate}/gu, ''))

/** Plays a video of a few seconds, which the player may close early. */
export function showVideo(done: (outcome: VideoOutcome) => void): void {
  const ui = serviceInUse('ui')
  const end = (outcome: VideoOutcome) => void setTimer(() => done(outcome))
  if (!ui || ui.getUIByUIData('VideoSheet')) return end('failed')
  ui.OpenUI('VideoSheet', isWatched => end(isWatched ? 'watched' : 'closed'))
}
