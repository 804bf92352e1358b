/*
 * Shows the ranking and its rewards as two views in one dialog, switched by two segments whose
 * clicks go to ThroneRankPopup. It holds a ref to each view.
 */
import { Dialog, IconButton, Segment, Segments } from '#/assets/kit'
import { Ranking } from '#/assets/kit/ranking'
import { RankRewardList } from '#/assets/kit/rankRewards'
import { on, prefab, ref } from '@/engine'
import { ThroneRankPopup } from '@/features/throne/war/ThroneRankPopup'
import { RankingList, RankRewards } from '@/ui/ranking'

export default prefab(() => {
  const [ranking, rewards] = [ref(RankingList), ref(RankRewards)]
  // Both views take the same area, so one must be inactive while the other shows. The start state
  // agrees with the segments: points is on and the rewards are inactive. The prizes segment calls
  // onClickAllianceRankBtn, despite that name.
  const below = { width: 532, top: 86, bottom: 14 }
  return (
    <Dialog name="ThroneRankPopup" title="kingdom_010" icon="trophy" color="violet" width={596} height={920}>
      <ThroneRankPopup ranking={ranking} rewards={rewards} />
      <Segments width={452} left={18} top={22}>
        <Segment
          name="points"
          text="kingdom_044"
          on={true}
          onSelect={on(ThroneRankPopup, 'onClickPersonalRankBtn')}
        />
        <Segment name="prizes" text="kingdom_045" onSelect={on(ThroneRankPopup, 'onClickAllianceRankBtn')} />
      </Segments>
      <IconButton
        icon="info"
        color="cream"
        right={18}
        top={19}
        onClick={on(ThroneRankPopup, 'onInfoClick')}
      />
      <Ranking ref={ranking} {...below} icon="crown" caption="kingdom_071" />
      <RankRewardList ref={rewards} {...below} active={false} />
    </Dialog>
  )
})
