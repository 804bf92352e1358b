/*
 * Fills the shared account reward page with its own look and texts, and sends the claim press to
 * the ActivityFavWx component placed inside it.
 */
import { AccountRewardPage } from '#/assets/kit/activities/account'
import { Button, on, prefab, ref } from '@/engine'
import { ActivityFavWx } from '@/features/activities/sharing/accountRewards'

export default prefab(() => {
  // The page's claim button and the component's btnReceive must get this same ref.
  const button = ref(Button)
  return (
    <AccountRewardPage
      name="prefabActivityFavWxPanel"
      look="activityFavWx"
      title="112115"
      text="account_favorite_desc"
      buttonRef={button}
      onClaim={on(ActivityFavWx, 'onReceiveRewardClick')}
    >
      <ActivityFavWx btnReceive={button} />
    </AccountRewardPage>
  )
})
