/*
 * Lays out a dialog that fits its height to its content: a row of three pictures, an explaining
 * text and one button. The button's click goes to onCopyClick on the panel component placed inside
 * the same dialog.
 */
import { Body, Dialog, Line, Picture, TextButton } from '#/assets/kit'
import { on, prefab } from '@/engine'
import { MigrateAccountPanel } from '@/features/account/binding/MigrateAccountPanel'

export default prefab(() => (
  <Dialog name="MigrateAccountPanel" title="APP001" icon="share" fit={true}>
    <MigrateAccountPanel />
    <Line gap={22} height={110}>
      <Picture of="cap" size={104} />
      <Picture of="next" size={56} />
      <Picture of="home" size={104} />
    </Line>
    <Body text="account_migrate_text" size={23} />
    <TextButton
      name="copy"
      text="APP002"
      size="l"
      width={400}
      onClick={on(MigrateAccountPanel, 'onCopyClick')}
    />
  </Dialog>
))
