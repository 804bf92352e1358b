/*
 * Builds a dialog with a bell, a text and one button that calls CustomerServicePanel.onCheckClick.
 */
import { Body, Dialog, Picture, TextButton } from '#/assets/kit'
import { on, prefab } from '@/engine'
import { CustomerServicePanel } from '@/features/profile/consent/CustomerServicePanel'

/**
 * The text starts at x -220, half of its width of 440, so change the two numbers together to keep
 * it centred.
 */
export default prefab(() => (
  <Dialog name="CustomerServicePanel" title="102086" width={540} height={560}>
    <CustomerServicePanel />
    <Picture of="bell" size={120} y={152} />
    <Body text="102767" size={24} width={440} height={180} x={-220} y={-8} align="left" />
    <TextButton
      name="BtnCheck"
      text="notice_open_chat"
      size="l"
      width={300}
      bottom={32}
      onClick={on(CustomerServicePanel, 'onCheckClick')}
    />
  </Dialog>
))
