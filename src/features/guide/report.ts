import { findService } from '@/framework/service'

/** Tells analytics that the player has reached a point of the tutorial. Points without an id are not reported. */
export function reportGuide(id: number | undefined): void {
  if (id) findService('analytics')?.PostUserGuide({ guideid: String(id) })
}
