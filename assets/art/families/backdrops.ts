// Pictures as large as the screen. They are soft enough for fewer texture pixels, and each has a texture of its own.
import { starField } from '../ui/frames'
import { type Family, fromCorner } from './family'

export const backdrops: Family = {
  name: 'backdrops',
  apart: true,
  scale: 1.5,
  pictures: () => ({
    'kit/ground': fromCorner(640, 1136, () => starField(640, 1136)),
  }),
}
