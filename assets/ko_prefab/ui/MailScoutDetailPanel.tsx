/*
 * Puts a scouting report into the shared legacy frame; one set of refs serves both frame and
 * panel.
 */
import { LegacyReport, legacyRefs } from '#/assets/kit/mail/legacy'
import { prefab } from '@/engine'
import { MailScoutDetailPanel } from '@/features/mail/legacy/MailScoutDetailPanel'

export default prefab(() => {
  const refs = legacyRefs()
  return (
    <LegacyReport
      name="MailScoutDetailPanel"
      title="107270"
      refs={refs}
      panel={<MailScoutDetailPanel {...refs} />}
    />
  )
})
