/*
 * Shows rose rankings as four lists in a two-tab frame, where RoseLists hands its own parts to the
 * panel callback and the component receives them together with the lists and the note.
 */
import { Body } from '#/assets/kit'
import { RoseLists } from '#/assets/kit/eventGames/roses'
import { Ranking } from '#/assets/kit/ranking'
import { Node, prefab, ref } from '@/engine'
import { ActivityValentineRankComponent } from '@/features/eventGames/roses/ActivityValentineRankComponent'
import { RankingList } from '@/ui/ranking'

export default prefab(() => {
  // The four lists fill the same area and index 0 alone starts active, so another can be shown
  // cleanly after the current one is hidden. Two tabs can't map one to one onto four lists.
  const rankings = [0, 1, 2, 3].map(() => ref(RankingList))
  const note = ref(Node)
  return (
    <RoseLists
      name="ActivityValentineRankPanel"
      panel={parts => <ActivityValentineRankComponent {...parts} rankings={rankings} noteNode={note} />}
      tabs={['activity_rose_1', 'activity_rose_2']}
    >
      {rankings.map((ranking, i) => (
        <Ranking
          ref={ranking}
          width={534}
          step={116}
          top={0}
          bottom={0}
          icon="rose"
          empty=""
          active={i === 0}
        />
      ))}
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
