/*
 * Builds the result screen for a batch of talent draws: the talent line on top, a grid for the
 * single results, their total, and buttons to close or draw again. The title ref goes both to the
 * Feast frame and to HeroGettalentResultPopup, so the two work on the same title. Clicks are
 * routed to that component, whose name differs from the prefab's.
 */
import { Grid, Inset, Line, Paper, Quiet, Snug, TextButton, Value } from '#/assets/kit'
import { Feast } from '#/assets/kit/feast'
import { Shard } from '#/assets/kit/hero/parts'
import { TalentLine } from '#/assets/kit/hero/talents'
import { Label, Node, on, prefab, ref } from '@/engine'
import { HeroGettalentResultPopup } from '@/features/heroes/talents/HeroGettalentResultPopup'
import { TalentView } from '@/features/heroes/talents/TalentView'
import { ShardPurse } from '@/features/heroes/widgets/ShardPurse'
import { EffectTitlePrefab } from '@/ui/effects'

export default prefab(() => {
  const [title, talent, purse] = [ref(EffectTitlePrefab), ref(TalentView), ref(ShardPurse)]
  // The cell is inactive and sits beside the grid, not in it, so it takes up no place among the
  // results. Its labels have no refs and can be reached by the names index and addLabel, which
  // must stay. Two cells fit a grid row: 240 + 8 + 240 = 488.
  const [content, cell, total] = [ref(Node), ref(Node), ref(Label)]
  return (
    <Feast name="HeroGetTenTalentPopup" title={title}>
      <HeroGettalentResultPopup
        title={title}
        talent={talent}
        content={content}
        cellItem={cell}
        totalAdd={total}
        purse={purse}
      />
      <Paper width={560} height={520} y={20}>
        <TalentLine ref={talent} y={196} />
        <Grid ref={content} width={488} gap={8} y={138} />
        <Inset ref={cell} width={240} height={48} active={false}>
          <Quiet name="index" size={23} width={40} x={-86} />
          <Value name="addLabel" width={140} x={100} align="right" />
        </Inset>
        <Line y={-174} gap={14}>
          <Snug text="heroTalent_022" size={28} color="name" outline={0} />
          <Snug ref={total} size={32} color="good" outline={0} />
        </Line>
        <Quiet text="heroTalent_017" width={500} y={-222} />
      </Paper>
      <Line y={-300} gap={14}>
        <TextButton
          text="102252"
          size="l"
          color="blue"
          width={266}
          onClick={on(HeroGettalentResultPopup, 'close')}
        />
        <TextButton
          name="again"
          text="heroTalent_012"
          size="l"
          width={266}
          onClick={on(HeroGettalentResultPopup, 'getTenTimesClick')}
        />
      </Line>
      <Line x={140} y={-380}>
        <Snug text="102225" size={24} width={140} />
        <Shard ref={purse} counted={true} />
      </Line>
    </Feast>
  )
})
