import { Body } from '#/assets/kit'
import { RoseLists } from '#/assets/kit/events/roses'
import { Ranking } from '#/assets/kit/ranking'
import { Node, prefab, ref } from '@/engine'
import { ActivityValentineRankComponent } from '@/features/events/roses/ActivityValentineRankComponent'
import { RankingList } from '@/ui/ranking'

export default prefab(() => {
  const [ranking, note] = [ref(RankingList), ref(Node)]
  return (
    <RoseLists
      name="ActivityValentineRankPanel"
      panel={<ActivityValentineRankComponent ranking={ranking} noteNode={note} />}
      tabs={['activity_rose_1', 'activity_rose_2']}
    >
      <Ranking ref={ranking} width={534} step={116} top={0} bottom={0} icon="rose" />
      <Body
        ref={note}
        text="activity_rose_note"
        color="quiet"
        size={20}
        smallest={16}
        width={520}
        height={80}
        bottom={4}
      />
    </RoseLists>
  )
})
