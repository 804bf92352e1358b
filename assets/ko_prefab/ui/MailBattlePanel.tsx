/*
 * Puts a battle report into the shared legacy frame. The same refs go to frame and panel, as does
 * the additional rank button.
 */
import { LegacyReport, legacyRefs } from '#/assets/kit/mail/legacy'
import { Node, prefab, ref } from '@/engine'
import { MailBattlePanel } from '@/features/mail/legacy/MailBattlePanel'

export default prefab(() => {
  const [refs, rank] = [legacyRefs(), ref(Node)]
  const panel = <MailBattlePanel {...refs} btnOpenRank={rank} />
  return <LegacyReport name="MailBattlePanel" title="102296" refs={refs} panel={panel} rankButton={rank} />
})
