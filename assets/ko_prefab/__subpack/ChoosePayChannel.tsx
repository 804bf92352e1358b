/*
 * Offers a choice of payment channel in a small box over a veil. A press on a channel sends its
 * code to OnChooseClick; the close button and the background both call OnCloseClick.
 */
import { Box, Column, DialogBox, FILL, TextButton, Veil } from '#/assets/kit'
import { Button, Node, on, prefab, ref } from '@/engine'
import { ChoosePayChannel } from '@/features/offers/pay/ChoosePayChannel'

/**
 * The code is button name, end of the text id and event data at once: wx gives pay_channel_wx and
 * sends wx.
 */
const Channel = ({ code, icon }: { code: string; icon: string }): Node => (
  <TextButton
    name={code}
    text={`pay_channel_${code}`}
    icon={`UI/ko_common/${icon}`}
    color="blue"
    size="l"
    width={360}
    onClick={on(ChoosePayChannel, 'OnChooseClick', code)}
  />
)

export default prefab(() => {
  const channels = ref(Node)
  // The full-size background button comes before the dialog box, so the box lies above it.
  return (
    <Box name="ChoosePayChannel" {...FILL}>
      <ChoosePayChannel choosePanel={channels} />
      <Veil />
      <Box name="background" {...FILL}>
        <Button clickEvents={[on(ChoosePayChannel, 'OnCloseClick')]} />
      </Box>
      <DialogBox
        title="pay_channel_title"
        width={480}
        height={330}
        onClose={on(ChoosePayChannel, 'OnCloseClick')}
      >
        <Column name="choose_panel" ref={channels} gap={20}>
          <Channel code="alipay" icon="icon_alipay" />
          <Channel code="wx" icon="icon_wxpay" />
        </Column>
      </DialogBox>
    </Box>
  )
})
