/*
 * Builds the chat strip on the main screen: a chat icon with a red point, one line of rich text
 * and a mark at the right end. The whole strip opens the chat and keeps its size when pressed.
 */
import { Box, Picture, RedPoint, Text } from '#/assets/kit'
import { Button, Node, on, prefab, RichText, ref } from '@/engine'
import { MainUIChatCompent } from '@/features/chat/strip/MainUIChatCompent'

/** One line, between the foot's icons and the quest bubble. */
export default prefab(() => {
  // The component takes a list of message labels, here just one. Reward and invitation share the
  // same spot at x 286, so one would cover the other if both were shown.
  const [line, unread, reward, invitation] = [ref(RichText), ref(Node), ref(Node), ref(Node)]
  return (
    <Box width={616} height={44} y={25}>
      <MainUIChatCompent msgLabels={[line]} redNode={unread} rewardMark={reward} inviteMark={invitation} />
      <Button clickEvents={[on(MainUIChatCompent, 'onOpenChat')]} pressedScale={1} />
      <Picture of="chat/strip" width={616} />
      <Picture of="chat" size={40} x={-284} y={1}>
        <RedPoint ref={unread} x={17} y={11} scale={0.75} />
      </Picture>
      <Text
        ref={line}
        rich={true}
        font="body"
        size={20}
        smallest={16}
        outline={0}
        width={516}
        height={26}
        x={-252}
        align="left"
      />
      <Picture ref={reward} name="rewardMark" of="gift" size={36} x={286} y={1} />
      <Picture ref={invitation} name="inviteMark" of="pin" size={36} x={286} y={1} />
    </Box>
  )
})
