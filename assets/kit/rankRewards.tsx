/*
 * Shows a scrolling list of prize bands, with `RankRewards` holding the list and `RankRewardRow`
 * the parts of a row. The single picture inside the list is the template of a row, so its
 * references belong to that template.
 */
import { Label, Node, ref, Sprite } from '@/engine'
import { EntryList } from '@/ui/lists'
import { RankRewardRow, RankRewards } from '@/ui/ranking'
import { Box, type Holding } from './Box'
import { Line } from './lines'
import { LongList } from './lists'
import { Picture } from './pictures'
import { Value } from './texts'

/** The prizes of a ranking, one row for each band of places. `ref(RankRewards)` refers to it. */
export function RankRewardList({ width = 544, ...place }: Holding): Node {
  // Medal and number share a centre: 42 + 66 / 2 and 10 + 130 / 2 are both 75. The rewards hang by
  // their right edge, 26 inside the band at whatever width.
  const [list, medal, places, rewards] = [ref(EntryList), ref(Sprite), ref(Label), ref(Node)]
  return (
    <Box name="rankRewards" {...place} width={width}>
      <RankRewards list={list} />
      <LongList ref={list} width={width} top={0} bottom={0}>
        <Picture name="band" of="kit/row" width={width - 8} height={116}>
          <RankRewardRow rankSprite={medal} rankLabel={places} rewards={rewards} />
          <Picture ref={medal} name="rankSprite" width={66} height={84} left={42} y={2} />
          <Value ref={places} name="rankLabel" size={32} width={130} left={10} y={3} />
          <Line ref={rewards} name="rewards" anchorX={1} x={width / 2 - 30} y={3} scale={0.86} />
        </Picture>
      </LongList>
    </Box>
  )
}
