/*
 * Builds a dialog, fitted to its contents, that explains a failed share with a picture and a text,
 * and closes through ShareFailTip.
 */
import { Body, Dialog, Picture, TextButton } from '#/assets/kit'
import { on, prefab } from '@/engine'
import { ShareFailTip } from '@/features/activities/sharing/ShareFailTip'

export default prefab(() => (
  <Dialog name="ShareFailTip" title="100127" width={560} fit={true}>
    <ShareFailTip />
    <Picture of="share" size={110} />
    <Body text="share_bottle_006" size={24} width={460} height={150} />
    <TextButton name="ok" text="share_understood" width={260} onClick={on(ShareFailTip, 'close')} />
  </Dialog>
))
