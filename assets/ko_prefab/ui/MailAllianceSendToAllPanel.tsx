/*
 * Builds a form for a mail to a whole alliance, with a title, a text of several lines and a send
 * button. The component gets only the two edit boxes, so it reads what was typed from them when
 * onClickSendToAllBtn runs.
 */
import { Dialog, Input, Name, Quiet, TextButton } from '#/assets/kit'
import { LONGEST_MAIL_TITLE, LONGEST_TEXT } from '@/data/alliance/nameRules'
import { EditBox, on, prefab, ref } from '@/engine'
import { MailAllianceSendToAllPanel } from '@/features/alliance/main/MailAllianceSendToAllPanel'

/**
 * Shared by headings, inputs and note, so their edges line up.
 */
const WIDTH = 490

export default prefab(() => {
  // The limits on length come from the alliance name rules, not from this layout.
  const [title, content] = [ref(EditBox), ref(EditBox)]
  return (
    <Dialog name="MailAllianceSendToAllPanel" title="mail_127015" icon="mail" fit={true} gap={10}>
      <MailAllianceSendToAllPanel titleEditBox={title} contentEditBox={content} />
      <Name text="102249" width={WIDTH} align="left" anchorX={0.5} />
      <Input name="mailTitle" ref={title} hint="102177" most={LONGEST_MAIL_TITLE} width={WIDTH} />
      <Name text="107426" width={WIDTH} align="left" anchorX={0.5} />
      <Input
        name="mailContent"
        ref={content}
        hint="102177"
        most={LONGEST_TEXT}
        lines={true}
        width={WIDTH}
        height={280}
      />
      <Quiet text="mail_127011" width={WIDTH} />
      <TextButton
        name="send"
        text="102176"
        size="l"
        width={280}
        onClick={on(MailAllianceSendToAllPanel, 'onClickSendToAllBtn')}
      />
    </Dialog>
  )
})
