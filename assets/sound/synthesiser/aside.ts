import type { Samples } from '@/engine/sound/Samples'
import { render } from './render'
import type { Score } from './score'

/** A player that has nothing to do. */
let free: Worker | null = null

/** Renders beside the game. A second worker starts if the first is busy, so that a click needn't wait for the music. */
export function renderAside(score: Score): Promise<Samples> {
  if (typeof Worker === 'undefined') return Promise.resolve(render(score))
  const player = free ?? new Worker(new URL('./worker.ts', import.meta.url), { type: 'module' })
  free = null
  return new Promise((resolve, reject) => {
    player.onmessage = ({ data }: MessageEvent<Samples>) => {
      if (free) player.terminate()
      else free = player
      resolve(data)
    }
    player.onerror = event => {
      player.terminate()
      reject(new Error(event.message || 'The sound can not be rendered'))
    }
    player.postMessage(score)
  })
}
