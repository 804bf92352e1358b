// home/worker_POSE_DIRECTION: the worker in eight directions; home/… for what marks places on the island.
import { WORKER_POSES, worker } from '../army/worker'
import { edge, polygon, shape } from '../core/svg'
import { INK, vertical } from '../ui/enamel'
import { centred, type Family, type Recipe } from './family'
import { type Stand, things } from './stage'

/** In the order of the worker's offsets. */
const DIRECTIONS = ['left', 'leftDown', 'down', 'rightDown', 'right', 'rightUp', 'up', 'leftUp']
const STAND: Stand = { cells: 1, side: 78, up: 92 }
const cell = (fill: string, line: string): Recipe =>
  centred(136, 98, () => {
    const diamond = polygon([
      [0, -45],
      [62, 0],
      [0, 45],
      [-62, 0],
    ])
    return shape(diamond, fill, 'opacity=".45"') + shape(diamond, 'none', edge(line, 4))
  })
const ARROW = 'M-15 9L0 -13L15 9L0 2Z'
function pictures(): Record<string, Recipe> {
  const all: Record<string, Recipe> = {}
  for (const pose of Object.keys(WORKER_POSES))
    for (const [i, direction] of DIRECTIONS.entries()) {
      // left of the screen lies between −x and +y of the plan
      const rot = Math.PI * 0.75 - (i * Math.PI) / 4
      const path = `home/worker_${pose}_${direction}`
      all[path] = things(path, STAND, () => worker(pose, { rot }))[path]
    }
  const shadow = 'home/worker_shadow'
  all[shadow] = things('home/worker', STAND, () => worker('stand'))[shadow]
  // The cells under what can't stand there, and the arrows around what is being moved.
  all['home/cell_red'] = cell('#f4432f', '#ffd0c4')
  all['home/arrow'] = centred(
    44,
    40,
    () => shape(ARROW, INK, edge(INK, 8)) + shape(ARROW, vertical(['#fffbe0', '#ffe14d', '#ffb01f'])),
  )
  return all
}
export const figures: Family = {
  name: 'figures',
  group: path =>
    /worker_(stand|shadow)/.test(path) ? 'home-ground' : /worker_/.test(path) ? 'home-work' : 'home-cells',
  scale: 1.5,
  ground: '#a3d84c',
  pictures,
}
