/*
 * Lays out a report row whose title is the damage label that NBPWidgetBossDamage receives. The
 * ranking button at the right calls onBossRankClick on the same component.
 */
import { Row, TextButton } from '#/assets/kit'
import { Label, on, prefab, ref } from '@/engine'
import { NBPWidgetBossDamage } from '@/features/mail/report/widgets/NBPWidgetBossDamage'

export default prefab(() => {
  const damage = ref(Label)
  return (
    <Row picture="target" titleRef={damage} room={160}>
      <NBPWidgetBossDamage damageLabel={damage} />
      <TextButton
        name="ranking"
        text="102347"
        size="s"
        color="blue"
        right={16}
        y={3}
        onClick={on(NBPWidgetBossDamage, 'onBossRankClick')}
      />
    </Row>
  )
})
