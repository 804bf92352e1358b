/*
 * Sends a small manifest through `listPictures`, JSON and `manifestFrom`, and expects an equal one
 * back.
 */
import { expect, test } from 'vitest'
import { listPictures, manifestFrom } from './pictureList'
import type { PictureManifest } from './pictures'

test('the list that players fetch holds the whole manifest', () => {
  const place = { sheet: 1, x: 20, y: 40, w: 100, h: 60, ox: 5.5, oy: 2, width: 80, height: 40, scale: 2 }
  // One picture has no edges and one has both, so `edges` holds a single path.
  const manifest: PictureManifest = {
    sheets: ['a.webp', 'b.webp'].map((file, i) => ({ file, width: 512 + i, height: 256 })),
    pictures: {
      'icon/coin': place,
      'kit/button': { ...place, sheet: 0, slice: [1, 2, 3, 4], reach: [0, 0, 0, 9] },
    },
  }
  expect(manifestFrom(JSON.parse(JSON.stringify(listPictures(manifest))))).toEqual(manifest)
})
