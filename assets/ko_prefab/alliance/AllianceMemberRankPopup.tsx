/*
 * Lays out a screen with three rankings of alliance members: power, contribution and boss damage.
 * The first tab holds a single ranking with the alliance's own row at its foot; the other two come
 * from Periods, which adds a choice of three periods. AllianceMemberRankPopup gets the tabs and
 * rankings and handles showTab, while a change of period goes to the PeriodRanking of that page.
 */
import {
  Box,
  FILL,
  Name,
  Picture,
  type PictureName,
  Quiet,
  Screen,
  Segment,
  Segments,
  Tab,
  Tabs,
  Value,
} from '#/assets/kit'
import { AllianceBadge } from '#/assets/kit/allianceBadge'
import { Ranking } from '#/assets/kit/ranking'
import { Label, Node, on, prefab, type Ref, ref, Sprite, Toggle } from '@/engine'
import { AllianceMemberRankPopup } from '@/features/alliance/rankings/AllianceMemberRankPopup'
import { PeriodRanking } from '@/features/alliance/rankings/PeriodRanking'
import { RankingList } from '@/ui/ranking'

/**
 * Width of all three rankings. The alliance's row at the foot takes 8 less, 544.
 */
const WIDTH = 552
const ROW_STEP = 120
/**
 * The order matters: it must match the order of the pages inside Tabs and that of the toggles
 * given to the popup. A new entry here needs a new page there.
 */
const TABS: [text: string, icon: PictureName][] = [
  ['118740', 'power'],
  ['118741', 'honour'],
  ['alliance_boss_damage', 'target'],
]

export default prefab(() => {
  // Created ahead of parts because each is used twice: in the periodRankings array and as the ref
  // of its page.
  const [contribution, damage] = [ref(PeriodRanking), ref(PeriodRanking)]
  // PeriodRankings leaves out the first tab, so its index is one lower than the tab's:
  // contribution is tab 1 but entry 0. The alliance refs belong to the row under the power
  // ranking, which is built inactive.
  const parts = {
    tabs: TABS.map(() => ref(Toggle)),
    powerRanking: ref(RankingList),
    periodRankings: [contribution, damage],
    allianceNode: ref(Node),
    allianceIcon: ref(Sprite),
    allianceName: ref(Label),
    alliancePower: ref(Label),
  }
  // Each tab fills the toggle ref of the same index, and only the first is switched on. That fits
  // the pages, since both Periods start inactive.
  const tabs = TABS.map(([text, icon], i) => <Tab ref={parts.tabs[i]} text={text} icon={icon} on={i === 0} />)
  return (
    <Screen name="AllianceMemberRankPopup" title="118739" icon="podium">
      <AllianceMemberRankPopup {...parts} />
      <Tabs {...FILL} tabs={tabs} onSelect={on(AllianceMemberRankPopup, 'showTab')}>
        <Ranking ref={parts.powerRanking} caption="100097" width={WIDTH} step={ROW_STEP} top={14} bottom={12}>
          <Picture
            name="alliance"
            ref={parts.allianceNode}
            of="kit/row_blue"
            width={WIDTH - 8}
            height={84}
            bottom={2}
            active={false}
          >
            <AllianceBadge ref={parts.allianceIcon} size={68} left={12} y={3} />
            <Name ref={parts.allianceName} color="ink" width={290} left={90} y={3} align="left" />
            <Quiet text="112001" color="ink" size={18} width={140} right={18} y={18} align="right" />
            <Value ref={parts.alliancePower} color="ink" width={140} right={18} y={-8} align="right" />
          </Picture>
        </Ranking>
        <Periods name="AllianceMemberContributeRankComponent" ref={contribution} dayType={1} icon="honour" />
        <Periods name="AllianceMemberBossDamageRank" ref={damage} dayType={4} icon="target" />
      </Tabs>
    </Screen>
  )
})

/**
 * Takes out dayType and icon for its own use and passes the rest, name and ref, to the outer Box.
 * The ref asks for a PeriodRanking, which is found there because that component is a direct child
 * of the Box.
 */
function Periods({
  dayType,
  icon,
  ...place
}: {
  name: string
  ref: Ref<PeriodRanking>
  /**
   * Passed unchanged to PeriodRanking; the two pages differ in it, with 1 for contribution and 4
   * for damage.
   */
  dayType: number
  icon: PictureName
}): Node {
  // Made inside the function, so each page has its own list and toggles and the two cannot affect
  // each other.
  const ranking = ref(RankingList)
  // One toggle for each of the three segment texts below, matched by index. A fourth text without
  // a fourth ref would get undefined.
  const periods = [ref(Toggle), ref(Toggle), ref(Toggle)]
  return (
    <Box {...place} {...FILL} active={false}>
      <PeriodRanking ranking={ranking} periods={periods} dayType={dayType} />
      <Segments top={16} onSelect={on(PeriodRanking, 'requestData')}>
        {['118743', '118744', '118745'].map((text, i) => (
          <Segment ref={periods[i]} text={text} on={i === 0} />
        ))}
      </Segments>
      <Ranking
        ref={ranking}
        icon={icon}
        caption="118746"
        width={WIDTH}
        step={ROW_STEP}
        top={76}
        bottom={12}
      />
    </Box>
  )
}
