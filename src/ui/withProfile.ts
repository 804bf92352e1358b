import { findService } from '@/framework/service'

/** Goes on once the platform has given the player's name and picture; some platforms never need to ask. */
export function withProfile(next: () => void): void {
  const author = findService('userAuthor')
  if (author) author.CheckAuthor(next, true)
  else next()
}
