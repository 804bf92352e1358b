/*
 * Builds a screen with two segments above one ranking list. The segments call separate methods of
 * PowerRankComponent, which gets the one list that serves both rankings.
 */
import { Screen, Segment, Segments } from '#/assets/kit'
import { Ranking } from '#/assets/kit/ranking'
import { on, prefab, ref, Toggle } from '@/engine'
import { PowerRankComponent } from '@/features/otherPlayers/ranks/PowerRankComponent'
import { RankingList } from '@/ui/ranking'

export default prefab(() => {
  // The toggles go to the component as an array, players first and alliances second, so keep that
  // order. The players segment starts switched on.
  const [ranking, players, alliances] = [ref(RankingList), ref(Toggle), ref(Toggle)]
  return (
    <Screen name="PowerRankPanel" title="102289" icon="trophy">
      <PowerRankComponent ranking={ranking} toggles={[players, alliances]} />
      <Segments width={566} top={0}>
        <Segment
          ref={players}
          text="118740"
          on={true}
          onSelect={on(PowerRankComponent, 'onClickPersonalRankBtn')}
        />
        <Segment ref={alliances} text="118742" onSelect={on(PowerRankComponent, 'onClickAllianceRankBtn')} />
      </Segments>
      <Ranking ref={ranking} paper={true} caption="100097" width={566} step={120} top={68} bottom={0} />
    </Screen>
  )
})
