/*
 * Lays out a profile screen with an empty node for pages and two buttons below it.
 * UserInfoMainPanel receives the node and both clicks.
 */
import { Box, FILL, TextButton } from '#/assets/kit'
import { FriendRequestBadge } from '#/assets/kit/friends'
import { Node, on, prefab, ref } from '@/engine'
import { UserInfoMainPanel } from '@/features/profile/dialog/UserInfoMainPanel'

const BUTTON = { color: 'blue', width: 276, bottom: 2 } as const

export default prefab(() => {
  // Its bottom={76} must come after the FILL spread to take effect; it keeps the pages clear of
  // the buttons.
  const content = ref(Node)
  return (
    <Box name="UserInfoMainPanel" {...FILL}>
      <UserInfoMainPanel contentNode={content} />
      <Box name="pages" ref={content} {...FILL} bottom={76} />
      <TextButton
        name="settings"
        text="102066"
        icon="gear"
        {...BUTTON}
        left={4}
        onClick={on(UserInfoMainPanel, 'onSettingClick')}
      />
      <TextButton
        name="friends"
        text="102087"
        icon="friends"
        {...BUTTON}
        right={4}
        onClick={on(UserInfoMainPanel, 'onFriendClick')}
      >
        <FriendRequestBadge />
      </TextButton>
    </Box>
  )
})
