/*
 * Adds a place link to the shared letter layout. The letter's refs go to frame and panel alike,
 * while the link's ref goes to the panel alone.
 */
import { Letter, letterRefs } from '#/assets/kit/mail/letter'
import { PlaceLink } from '#/assets/kit/places'
import { on, prefab, RichText, ref } from '@/engine'
import { MailSystemPanel } from '@/features/mail/detail/MailSystemPanel'

export default prefab(() => {
  const [refs, place] = [letterRefs(), ref(RichText)]
  return (
    <Letter name="MailSystemPanel" refs={refs} panel={<MailSystemPanel {...refs} weizhiLabel={place} />}>
      <PlaceLink ref={place} anchorX={0.5} onClick={on(MailSystemPanel, 'jumpToWorld')} />
    </Letter>
  )
})
