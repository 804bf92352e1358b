import { picture } from '#/assets/art/catalogue'
import type { HostedFile } from '#/content/host'
import { DRAWING } from './send'

// Each version of the game has its own name for a picture.
const HEAD = /^\/DynRes\/assets\/images\/(headpic\/\w+)_[\d.]+\.png$/

/** The head pictures that players choose, as the resource host has them. */
export function headAt(path: string): HostedFile | undefined {
  const name = HEAD.exec(path)?.[1]
  const head = name && picture(name)
  // Clients add the day to the address, and so ask again the next day.
  return head ? { type: DRAWING, body: head.svg(), isForever: true } : undefined
}
