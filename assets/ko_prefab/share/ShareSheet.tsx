/*
 * Builds a phone-like share sheet with a message and a link, whose texts ShareSheet writes through
 * two label refs. The copy button and the sheet's cancel call its copy and close methods.
 */
import { Inset, Picture, Quiet, TextButton, Value } from '#/assets/kit'
import { PhoneSheet } from '#/assets/kit/phoneSheet'
import { Label, on, prefab, ref } from '@/engine'
import { ShareSheet } from '@/features/share/standIn/ShareSheet'

export default prefab(() => {
  // The link is 510 wide in an inset of 540, which leaves 15 on each side.
  const [title, link] = [ref(Label), ref(Label)]
  const copy = on(ShareSheet, 'copy')
  return (
    <PhoneSheet
      name="ShareSheet"
      title="share_sheet_title"
      sheet={<ShareSheet titleLabel={title} linkLabel={link} />}
      onCancel={on(ShareSheet, 'close')}
      action={<TextButton name="copy" text="share_sheet_copy" size="l" width={280} onClick={copy} />}
    >
      <Picture of="share" size={84} top={80} />
      <Value name="message" ref={title} size={30} width={540} top={176} />
      <Inset width={540} height={60} top={236}>
        <Quiet name="link" ref={link} size={20} width={510} />
      </Inset>
    </PhoneSheet>
  )
})
