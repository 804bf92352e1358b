/*
 * Lays out one row with medal and place text on the left and rewards on the right, and hands all
 * three to `ActivityRewardRankItem` by reference. That component also gets `Cell` as the prefab
 * for its props.
 */
import Cell from '#/assets/ko_prefab/item/PropItem'
import { Label, Node, ref, Sprite } from '@/engine'
import { ActivityRewardRankItem } from '@/features/activities/ranks/ActivityRewardRankItem'
import { Line, Picture, type Place, Value } from '..'

/** The prize of a place or of a band of places. `ref(ActivityRewardRankItem)` refers to it. */
export function PrizePlate(place: Place): Node {
  // The component stands before the nodes in the tree, so these refs are still empty when it
  // receives them.
  const [places, medal, rewards] = [ref(Label), ref(Sprite), ref(Node)]
  return (
    <Picture name="prize" {...place} of="kit/row" width={512} height={100}>
      <ActivityRewardRankItem rankLabel={places} medal={medal} propParent={rewards} propPrefab={Cell} />
      <Line anchorX={0} x={-238} y={3} gap={12}>
        <Picture ref={medal} width={54} height={68} />
        <Value ref={places} width={170} align="left" />
      </Line>
      <Line ref={rewards} anchorX={1} x={240} y={3} scale={0.74} />
    </Picture>
  )
}
