/*
 * Builds the gold row for the online reward: an item, its name and description, and a claim button
 * that calls OnlineRewardSection.
 */
import { Body, ClaimButton, CornerTag, Name, Row } from '#/assets/kit'
import { Thing } from '#/assets/kit/things'
import { Button, Label, on, prefab, ref } from '@/engine'
import { OnlineRewardSection } from '@/features/gifts/supply/OnlineRewardSection'
import { PropItem } from '@/ui/items'

export default prefab(() => {
  // ClaimButton takes button and caption as a pair, so the section can reach the clickable part
  // and its text separately.
  const [cell, button, caption] = [ref(PropItem), ref(Button), ref(Label)]
  // Name and description share these, so their left edges line up at 130. The item ends at 24 + 86
  // = 110, which leaves a gap of 20.
  const words = { left: 130, width: 220, align: 'left' } as const
  return (
    <Row name="onlineReward" color="gold" height={136}>
      <OnlineRewardSection cell={cell} getOnlineRewrdButton={button} getOnLineRewrdLabel={caption} />
      <Thing ref={cell} width={86} left={24} y={-6} />
      <CornerTag text="102262" left={-6} top={-6} />
      <Name text="112041" y={34} {...words} />
      <Body text="online_reward_desc" size={19} smallest={15} height={56} y={-14} {...words} />
      <ClaimButton
        name="claim"
        ref={[button, caption]}
        width={170}
        right={18}
        y={3}
        onClick={on(OnlineRewardSection, 'getOnlineRewrdBtnClick')}
      />
    </Row>
  )
})
