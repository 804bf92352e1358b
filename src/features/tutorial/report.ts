import { service } from '@/framework/service'

/** Tells analytics that the player has reached a point of the tutorial. Points without an id are not reported. */
export function reportTutorial(id: number | undefined): void {
  if (id) service('analytics').PostUserGuide({ guideid: String(id) })
}
