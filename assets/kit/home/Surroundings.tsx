import { type Camera, Node, picture, type Ref, ref, SizeMode, Skeleton, Sprite, SpriteType } from '@/engine'
import { PlaneNode } from '@/features/home/ambience/PlaneNode'
import { Sea } from '@/features/home/ambience/Sea'
import { helicopter, seagull } from './flyers'

const WAVES = Array.from({ length: 10 }, (_, i) => `home/sea/${i + 1}`)
/** Covers the tallest screen at its widest view, and a tile more on each side. */
const TILES = { across: 5, up: 11 }

export const OpenSea = ({ camera }: { camera: Ref<Camera> }) => {
  const frames = WAVES.map(picture)
  const { width, height } = frames[0]!.originalSize
  return (
    <Node name="sea" width={TILES.across * width} height={TILES.up * height}>
      <Sprite spriteFrame={frames[0]!} type={SpriteType.Tiled} sizeMode={SizeMode.Custom} />
      <Sea camera={camera} frames={frames} />
    </Node>
  )
}

/** Routes lead over the middle of the first town, down to the left and down to the right. */
export const Sky = () => {
  const [plane, gull, start1, end1, start2, end2] = [1, 2, 3, 4, 5, 6].map(() => ref(Node)) as Ref<Node>[]
  return (
    <Node name="PlaneNode">
      <PlaneNode Plane={plane!} Seagull={gull!} Start1={start1!} End1={end1!} Start2={start2!} End2={end2!} />
      <Node ref={start1} x={3468} y={245} />
      <Node ref={end1} x={-612} y={-2695} />
      <Node ref={start2} x={-272} y={0} />
      <Node ref={end2} x={3600} y={-2790} />
      <Node ref={gull} name="gull">
        <Skeleton skeletonData={seagull()} defaultAnimation="haio1" />
      </Node>
      <Node ref={plane} name="plane">
        <Skeleton skeletonData={helicopter()} defaultAnimation="zhishengji_fly" />
      </Node>
    </Node>
  )
}
