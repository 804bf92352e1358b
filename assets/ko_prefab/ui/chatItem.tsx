/*
 * Builds one chat message cell holding both possible layouts, the player's own message and someone
 * else's, along with a link card and a translation popup. ChatItem gets refs to all of these
 * alternatives and so can choose what to show for a message. The link card is wired on its own:
 * ChatItem holds one ref to it, while the card's inner widgets are known to ChatLinkCard.
 */
import { Body, Box, GoButton, Line, Picture, Snug, TextButton } from '#/assets/kit'
import { Card, CELL_WIDTH, Speaker, Speech } from '#/assets/kit/chat/speaker'
import { PlayerHead } from '#/assets/kit/playerHead'
import { Label, Node, on, prefab, type Ref, ref, Sprite } from '@/engine'
import { ChatBubble } from '@/features/chat/cells/ChatBubble'
import { ChatItem } from '@/features/chat/cells/ChatItem'
import { ChatLinkCard } from '@/features/chat/cells/ChatLinkCard'
import { ChatPlayerinfo } from '@/features/chat/cells/ChatPlayerinfo'
import { Avatar } from '@/ui/widgets/Avatar'

export default prefab(() => {
  // A function, so that the two calls below create separate refs for the two sides. The const
  // assertion keeps the result a tuple; without it each element would have the union of the three
  // ref types and the destructured names would lose their own.
  const side = () => [ref(Node), ref(ChatPlayerinfo), ref(ChatBubble)] as const
  const [[own, ownSpeaker, ownSpeech], [other, otherSpeaker, otherSpeech]] = [side(), side()]
  // popUp wraps both translation buttons and starts inactive. translate and original share one
  // position and one handler, so showing both at once would stack them.
  const [link, popUp, translate, original] = [ref(ChatLinkCard), ref(Node), ref(Node), ref(Node)]
  // The const assertion keeps 'blue' and 's' as literal types; otherwise they would widen to
  // string before being spread into the buttons.
  const toggle = { color: 'blue', size: 's', onClick: on(ChatItem, 'translateClick') } as const
  return (
    <Box name="chatItem" width={CELL_WIDTH} height={100} anchorY={1}>
      <ChatItem
        selfNode={own}
        selfPlayerinfo={ownSpeaker}
        selfBubble={ownSpeech}
        otherNode={other}
        otherPlayerinfo={otherSpeaker}
        otherBubble={otherSpeech}
        shareLink={link}
        translateNode={popUp}
        translate1Node={translate}
        translate2Node={original}
      />
      <Box name="own" ref={own}>
        <Speaker ref={ownSpeaker} own={true} />
        <Speech ref={ownSpeech} own={true} />
      </Box>
      <Box name="other" ref={other}>
        <Speaker ref={otherSpeaker} />
        <Speech ref={otherSpeech} />
        <LinkCard ref={link} />
      </Box>
      <Box name="translation" ref={popUp} y={-26} active={false}>
        <TextButton ref={translate} text="chat_translate" x={-10} {...toggle} />
        <TextButton ref={original} text="chat_original" x={-10} {...toggle} />
      </Box>
    </Box>
  )
})

/**
 * The ref prop is renamed to card because the body calls the imported ref function, which a
 * parameter of the same name would shadow. Icon and head are alternatives for one spot: 12 + 62 /
 * 2 and 13 + 60 / 2 both give a centre 43 from the left.
 */
function LinkCard({ ref: card }: { ref: Ref<ChatLinkCard> }): Node {
  const [icon, head, caption, detail] = [ref(Sprite), ref(Avatar), ref(Label), ref(Label)]
  const [won, lost, go, watch] = [ref(Node), ref(Node), ref(Node), ref(Node)]
  // Spread into both the go and watch buttons, so they occupy the same place and ChatLinkCard,
  // which holds a ref to each, has to show one at a time.
  const button = { color: 'blue', size: 's', width: 116, right: 12, y: 2 } as const
  return (
    <Card name="link" ref={card} color="gold">
      <ChatLinkCard
        shareIconSprite={icon}
        head={head}
        caption={caption}
        detail={detail}
        battleResultSuc={won}
        battleResultFail={lost}
        posClickNode={go}
        battleClickNode={watch}
      />
      <Picture ref={icon} width={62} height={62} left={12} y={2} />
      <PlayerHead ref={head} width={60} left={13} y={2} />
      <Line x={-148} y={17} anchorX={0}>
        <Snug ref={won} text="112350" color="good" size={22} width={130} />
        <Snug ref={lost} text="112351" color="bad" size={22} width={130} />
        <Snug ref={caption} color="name" size={22} width={244} />
      </Line>
      <Body ref={detail} size={19} smallest={14} width={244} height={24} left={82} y={-11} align="left" />
      <GoButton
        name="go"
        ref={go}
        text="chat_go"
        {...button}
        onClick={on(ChatLinkCard, 'shareLinkPosClick')}
      />
      <TextButton
        name="watch"
        ref={watch}
        text="chat_watch"
        {...button}
        onClick={on(ChatLinkCard, 'shareLinkBattleClick')}
      />
    </Card>
  )
}
