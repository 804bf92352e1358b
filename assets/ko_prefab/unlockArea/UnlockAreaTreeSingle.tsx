/*
 * Draws a single tree and gives RndSpriteFrame four frames to choose from.
 */
import { Picture } from '#/assets/kit'
import { picture, prefab } from '@/engine'
import { RndSpriteFrame } from '@/features/home/areas/RndSpriteFrame'

/**
 * The first entry is also the picture the prefab starts with, so the list must not be empty.
 */
const TREES = ['tree', 'pine', 'tree_small', 'pine_small'].map(
  name => `image/building/obstacle_${name}` as const,
)
/** Trees end at the lowest corner of their cell. */
const FOOT = { anchorY: 0, y: -49 }

export default prefab(() => (
  <Picture name="UnlockAreaTreeSingle" of={TREES[0]} {...FOOT}>
    <RndSpriteFrame frames={TREES.map(picture)} />
  </Picture>
))
