import { type BoneMotion, quadIn, SkeletonData, type SpriteFrame, sineIn } from '@/engine'

const WIDTH = 640
/** Tall enough for the longest phones. */
const HEIGHT = 1500
const ROWS = 7
/** How far a cloud moves: it waits right beside the screen, so that no time passes unseen. */
const WAY = WIDTH * 0.75

/**
 * Clouds that close over the whole screen ("cloudenter") and draw apart again ("clouddropout"), from both sides.
 * Each covers the half of a row; the node stands in the middle of the screen.
 */
export function cloudCurtain(cloud: SpriteFrame): SkeletonData {
  const scale = (WIDTH * 0.95) / cloud.originalSize.width
  const clouds = Array.from({ length: ROWS * 2 }, (_, i) => {
    const side = i % 2 === 0 ? -1 : 1
    const row = Math.floor(i / 2)
    return {
      name: `cloud${i}`,
      away: side * WAY,
      // The rows come and go one after the other, the middle first.
      wait: Math.abs(row - (ROWS - 1) / 2) * 0.03,
      bone: {
        x: side * WIDTH * 0.24,
        y: ((row + 0.5) / ROWS - 0.5) * HEIGHT + side * 30,
        scaleX: scale * -side,
        scaleY: scale,
        picture: cloud,
      },
    }
  })
  const each = (motion: (cloud: (typeof clouds)[number]) => BoneMotion) =>
    Object.fromEntries(clouds.map(cloud => [cloud.name, motion(cloud)]))
  return new SkeletonData(Object.fromEntries(clouds.map(({ name, bone }) => [name, bone])), {
    // Short: a scene begins to load when the clouds have closed.
    cloudenter: each(({ away, wait }) => ({ x: { 0: away, [wait]: away, [wait + 0.2]: [0, sineOut] } })),
    clouddropout: each(({ away, wait }) => ({ x: { 0: 0, [wait]: 0, [wait + 0.56]: [away, quadIn] } })),
  })
}

const sineOut = (t: number) => 1 - sineIn(1 - t)
