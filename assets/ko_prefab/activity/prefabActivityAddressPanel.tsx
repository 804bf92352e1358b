/*
 * Fills the shared account reward page with its look and texts, and sends the claim press to
 * ActivityPublicAddress, which sits inside the page.
 */
import { AccountRewardPage } from '#/assets/kit/activities/account'
import { Button, on, prefab, ref } from '@/engine'
import { ActivityPublicAddress } from '@/features/activities/sharing/accountRewards'

export default prefab(() => {
  // Shared by the page, which puts it on its claim button, and the component, which receives it as
  // btnReceive.
  const button = ref(Button)
  return (
    <AccountRewardPage
      name="prefabActivityAddressPanel"
      look="activityPublicAddress"
      title="102527"
      text="account_follow_desc"
      buttonRef={button}
      onClaim={on(ActivityPublicAddress, 'onReceiveRewardClick')}
    >
      <ActivityPublicAddress btnReceive={button} />
    </AccountRewardPage>
  )
})
