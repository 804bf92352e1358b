/*
 * Puts the armies on the world map: names the assets to load first, and makes fresh `MarchViews`
 * for each visit.
 */
import type { WorldMapExtension } from '../extensions'
import { pooled } from '../pools/config'
import { MARCH_ASSETS, MarchViews } from './MarchViews'

const { army, label, battleEffect, line } = MARCH_ASSETS

export default {
  assets: [pooled(army), pooled(label), pooled(battleEffect), { key: line, type: 'atlas' }],
  layer: scene => new MarchViews(scene),
} satisfies WorldMapExtension
