/*
 * Renders each score it is sent and transfers the samples uncopied.
 */
import { render } from './render'
import type { Score } from './score'

self.onmessage = ({ data }: MessageEvent<Score>) => {
  const samples = render(data)
  self.postMessage(samples, { transfer: samples.channels.map(channel => channel.buffer) })
}
