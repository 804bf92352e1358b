/*
 * Lays out a report row with an umbrella and one wide text, which SuperScoutItem receives as
 * labTime.
 */
import { Body, Row } from '#/assets/kit'
import { Label, prefab, ref } from '@/engine'
import { SuperScoutItem } from '@/features/mail/report/widgets/NBPWidgetScout'

export default prefab(() => {
  const time = ref(Label)
  return (
    <Row picture="umbrella">
      <SuperScoutItem labTime={time} />
      <Body name="labTime" ref={time} left={96} y={3} width={430} height={64} align="left" />
    </Row>
  )
})
