import { type Activity, everybody } from './Activity'

const poster = (id: number, look: string, priority: number, desc: string): Activity => ({
  id,
  showUiType: 'ActivityShow',
  priority,
  look,
  name: `activity_name_${id}`,
  desc,
})

/** Activities that only point at something else in the game. */
export const POSTERS: Activity[] = [
  { ...poster(14, 'worldBoss', 40, '102523'), isFor: everybody },
  poster(17, 'gathering', 6, 'activity_hint_17'),
  poster(33, 'building', 5, 'activity_hint_33'),
]
