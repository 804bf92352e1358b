/*
 * Builds a map item whose picture node starts empty. ObstacleItem gets that node and the video
 * mark by reference, so what is shown is left to the component.
 */
import { videoMark } from '#/assets/kit/home/marks/videoMark'
import { VirtualNode } from '@/display/map'
import { Node, prefab, ref } from '@/engine'
import { ObstacleItem } from '@/features/home/obstacles/ObstacleItem'

export default prefab(() => {
  const figure = ref(Node)
  return (
    <Node name="ObstacleItem">
      <ObstacleItem ItemNode={figure} VideoMark={videoMark} />
      <VirtualNode />
      <Node ref={figure} name="ItemNode" />
    </Node>
  )
})
