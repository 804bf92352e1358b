/*
 * Lays out an invitation page with a banner, a line of explanation, a list of targets and two
 * buttons at the bottom. The component reaches the banner and the list through refs, and both
 * buttons call it by method name. Rows are drawn by TargetPlate, with ActivityFriendInviteItem as
 * the logic of each.
 */
import { Body, Line, LongList, TextButton } from '#/assets/kit'
import { Banner, BELOW, Page, TargetPlate, WIDTH } from '#/assets/kit/activities'
import { on, prefab, ref } from '@/engine'
import { ActivityBanner } from '@/features/activities'
import { ActivityFriendInvite } from '@/features/activities/sharing/ActivityFriendInvite'
import { ActivityFriendInviteItem } from '@/features/activities/sharing/ActivityFriendInviteItem'
import { EntryList } from '@/ui/lists'

export default prefab(() => {
  const [banner, list] = [ref(ActivityBanner), ref(EntryList)]
  // The offsets depend on one another. The text is 30 high and the list starts 38 below the same
  // point, leaving 8. The buttons end at 16 + 78 = 94 from the bottom, and the list stops at 104,
  // leaving 10.
  return (
    <Page name="prefabActivityFriendInvite">
      <ActivityFriendInvite banner={banner} list={list} />
      <Banner ref={banner} />
      <Body text="102515" size={21} smallest={17} width={WIDTH - 40} height={30} top={BELOW.banner} />
      <LongList ref={list} width={WIDTH} top={BELOW.banner + 38} bottom={104} gap={8}>
        <TargetPlate row={parts => <ActivityFriendInviteItem {...parts} />} />
      </LongList>
      <Line bottom={16} height={78} gap={16}>
        <TextButton
          name="invited"
          text="recruit_mission002"
          color="blue"
          width={260}
          onClick={on(ActivityFriendInvite, 'onFriendDetailClick')}
        />
        <TextButton
          name="share"
          text="102325"
          width={260}
          onClick={on(ActivityFriendInvite, 'OnShareClick')}
        />
      </Line>
    </Page>
  )
})
