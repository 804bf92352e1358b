/*
 * Shows a gold reward over a veil, with a claim button. MyAppRewardPanel fills in the amount and
 * controls the button.
 */
import { Body, Box, ClaimButton, DialogBox, FILL, ItemCell, Veil } from '#/assets/kit'
import { Button, Label, Node, on, prefab, ref } from '@/engine'
import { MyAppRewardPanel } from '@/features/account/promotion/MyAppRewardPanel'

export default prefab(() => {
  const [claimBtn, amount] = [ref(Node), ref(Label)]
  // Order matters here: the full-size back button lies over the dialog, so a tap there closes too,
  // and the claim button comes last to stay reachable above it.
  return (
    <Box name="MyAppRewardPanel" {...FILL}>
      <MyAppRewardPanel claimBtn={claimBtn} amount={amount} />
      <Veil />
      <DialogBox title="app_reward_title" icon="gift" width={540} height={460}>
        <ItemCell quality={4} of="gold" countRef={amount} width={120} top={26} />
        <Body text="100163" size={23} width={450} height={100} y={-14} />
      </DialogBox>
      <Box name="back" {...FILL}>
        <Button clickEvents={[on(MyAppRewardPanel, 'close')]} pressedScale={1} />
      </Box>
      <ClaimButton
        name="claim"
        ref={claimBtn}
        text="102159"
        size="l"
        y={-144}
        onClick={on(MyAppRewardPanel, 'GetReward')}
      />
    </Box>
  )
})
