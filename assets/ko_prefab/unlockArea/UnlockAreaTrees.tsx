/*
 * Draws a patch of locked woods, with three frames for RndSpriteFrame.
 */
import { Picture } from '#/assets/kit'
import { picture, prefab } from '@/engine'
import { RndSpriteFrame } from '@/features/home/areas/RndSpriteFrame'

/**
 * Yields home/locked_woods_1 to home/locked_woods_3.
 */
const WOODS = [1, 2, 3].map(i => `home/locked_woods_${i}` as const)

/** Clouds over woods. */
export default prefab(() => (
  <Picture name="UnlockAreaTrees" of={WOODS[0]}>
    <RndSpriteFrame frames={WOODS.map(picture)} />
  </Picture>
))
