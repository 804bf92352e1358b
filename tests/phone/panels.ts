import { readFileSync, statSync } from 'node:fs'
import { gzipSync } from 'node:zlib'
import { gameCanvas } from '#/tests/gallery/gameCanvas'
import { samples } from '#/tests/gallery/samples'
import { FRAME_TASKS } from '@/display/frames'
import { device, director, installAssets, Sprite, type SpriteFrame } from '@/engine'
import { manifestFrom } from '@/engine/assets/pictureList'
import { catalogueOf, type PictureCatalogue } from '@/engine/assets/pictures'
import { outside } from '@/engine/device/outside'
import { FWSEnv } from '@/framework/errors'
import { BaseUI } from '@/ui'
import { CLIENT, scriptsOf } from './built'
import type { Download } from './Phone'

/** In design pixels: a picture of a third of the screen, such as a battlefield, frees its panel from the limit. */
const LARGE = (640 * 1136) / 3

/**
 * Opens every sample of the gallery (each panel has one) without a display, and weighs the built scripts of its panels
 * and the pictures on their nodes. The files of the first visit cost nothing, and panels with a large picture are left
 * out. The heaviest comes first.
 */
export async function weighPanels(firstVisit: Download[]) {
  const known = new Set(firstVisit.map(({ path }) => path))
  const list = [...known].find(path => path.startsWith('/art/pictures-'))
  const pictures = catalogueOf(manifestFrom(JSON.parse(readFileSync(CLIENT + list, 'utf8'))), '/art/')
  FWSEnv.DEBUG = false
  director.on('frame-start', () => FRAME_TASKS.working())
  const weights: { name: string; bytes: number; files: string[] }[] = []
  for (const [name, open] of Object.entries(samples)) {
    const panels = await show(open, pictures)
    const frames = panels
      .flatMap(({ node }) => node.getComponentsInChildren(Sprite))
      .flatMap(sprite => sprite.spriteFrame ?? [])
    if (frames.some(isOwnLargePicture)) continue
    const needed = [
      ...panels.flatMap(({ dataInfo }) => scriptsOf(`assets/${dataInfo?.ownPath}.tsx`)),
      ...frames.map(({ texture }) => texture?.url ?? ''),
    ]
    const files = [...new Set(needed)].filter(path => /^\/(art|assets)\//.test(path) && !known.has(path))
    weights.push({ name, files, bytes: files.reduce((sum, path) => sum + sentSize(path), 0) })
  }
  return weights.sort((a, b) => b.bytes - a.bytes)
}

/** On a new canvas, since a kept panel would still hold the pictures of an earlier sample. The rich player has most to show. */
async function show(open: () => void, pictures: PictureCatalogue): Promise<BaseUI[]> {
  const canvas = gameCanvas('en', 'rich')
  installAssets({ pictures })
  const loadImage = () => outside(Promise.resolve({ source: {}, width: 1, height: 1 }))
  Object.assign(device(), { loadImage })
  // The offers that a sample may need are fetched after the login.
  await canvas.wait(0.1)
  open()
  await canvas.wait(1.5)
  const { popLayer, tipsLayer, topLayer } = canvas.ui
  return [popLayer, tipsLayer, topLayer].flatMap(layer => layer.getComponentsInChildren(BaseUI))
}

/** The kit's ground lies behind every whole-screen panel, and is nobody's own. */
const isOwnLargePicture = ({ name, rect }: SpriteFrame) =>
  name !== 'ground' && rect.width * rect.height >= LARGE

const sentSize = (path: string) =>
  path.endsWith('.js') ? gzipSync(readFileSync(CLIENT + path)).length : statSync(CLIENT + path).size
