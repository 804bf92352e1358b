/*
 * Checks the bounds of the eight directions, and a walk's end and facings.
 */
import { expect, test } from 'vitest'
import { point } from '@/engine'
import { getDirByAngle, wayTo } from './directions'

test('each direction begins at its lower bound', () => {
  // Both ends are left: −180 gives floor(−3.5) = −4, and −4 & 7 = 4; 180 gives floor(4.5) = 4.
  const bounds = [-180, -157.5, -112.5, -67.5, -22.5, 0, 22.5, 67.5, 112.5, 157.5, 180]
  expect(bounds.map(getDirByAngle).join(' ')).toBe(
    'left leftDown down rightDown right right rightUp up leftUp left left',
  )
})

test('beside a thing the worker faces it, whichever way he took', () => {
  const way = wayTo(point(0, 0), point(0, -100), { down: point(-100, 0) })
  expect(way).toEqual({ end: point(-100, -100), walking: 'leftDown', arrived: 'down' })
  expect(wayTo(point(0, 0), point(0, -100)).end).toEqual(point(0, -100))
})
