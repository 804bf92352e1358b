/*
 * Builds a list of invited friends that fills its parent, with a text and icon for when it is
 * empty. FriendInviteDetail works with the list, while FriendInviteDetailItem sits inside the row
 * and holds that row's own refs.
 */
import { Box, FILL, LongList, Name, Picture, Value } from '#/assets/kit'
import { PlayerHead } from '#/assets/kit/playerHead'
import { Label, prefab, ref } from '@/engine'
import { FriendInviteDetail } from '@/features/activities/sharing/FriendInviteDetail'
import { FriendInviteDetailItem } from '@/features/activities/sharing/FriendInviteDetailItem'
import { EntryList } from '@/ui/lists'
import { Avatar } from '@/ui/widgets/Avatar'

export default prefab(() => {
  // Only list belongs to the panel; the other three point into the row.
  const [list, head, name, level] = [ref(EntryList), ref(Avatar), ref(Label), ref(Label)]
  return (
    <Box name="prefabFriendInviteDetail" {...FILL}>
      <FriendInviteDetail list={list} />
      <LongList ref={list} width={536} top={16} bottom={12} empty="system_131843" emptyIcon="friends">
        <Picture name="friend" of="kit/row" width={528} height={112}>
          <FriendInviteDetailItem userName={name} level={level} playerIcon={head} />
          <PlayerHead ref={head} x={-204} y={3} />
          <Name ref={name} name="name" width={260} left={120} y={3} align="left" />
          <Value ref={level} name="level" width={110} right={22} y={3} align="right" />
        </Picture>
      </LongList>
    </Box>
  )
})
