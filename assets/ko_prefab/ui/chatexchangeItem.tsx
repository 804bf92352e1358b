/*
 * Builds the chat cell for an item exchange request. Speakers for the player and for the other
 * side are both present, and a single card serves either. ChatExchangeItem receives refs to every
 * alternative and decides which speaker and which state to show; the swap button calls back into
 * it.
 */
import { Body, Box, ItemCell, TextButton, Value } from '#/assets/kit'
import { Card, CELL_WIDTH, Speaker } from '#/assets/kit/chat/speaker'
import { Label, Node, on, prefab, ref, Sprite } from '@/engine'
import { ChatExchangeItem } from '@/features/chat/cards/ChatExchangeItem'
import { ChatPlayerinfo } from '@/features/chat/cells/ChatPlayerinfo'

export default prefab(() => {
  const [own, other, card] = [ref(ChatPlayerinfo), ref(ChatPlayerinfo), ref(Node)]
  const [icon, count, words] = [ref(Sprite), ref(Label), ref(Label)]
  // Three outcomes for one spot on the card: cancelled, done, or still open with a button to
  // accept. They are separate nodes so that the component can switch between them.
  const [cancelled, done, help] = [ref(Node), ref(Node), ref(Node)]
  // Shared by the three state widgets so they line up exactly; showing two at once would overlap
  // them. It holds numbers alone, so it needs no const assertion.
  const state = { width: 116, right: 12, y: 2 }
  return (
    <Box name="chatexchangeItem" width={CELL_WIDTH} height={120} anchorY={1}>
      <ChatExchangeItem
        selfPlayerinfo={own}
        otherPlayerinfo={other}
        card={card}
        itemIcon={icon}
        itemNum={count}
        exchangeLabel={words}
        cancelNode={cancelled}
        successNode={done}
        otherDoing={help}
      />
      <Speaker ref={own} own={true} />
      <Speaker ref={other} />
      <Card ref={card} color="blue">
        <ItemCell quality={3} pictureRef={icon} countRef={count} width={62} left={12} y={2} />
        <Body ref={words} size={20} smallest={14} width={240} height={60} left={84} y={2} align="left" />
        <Value ref={cancelled} text="chat_swap_cancelled" color="quiet" size={21} {...state} />
        <Value ref={done} text="chat_swapped" color="good" size={21} {...state} />
        <TextButton
          name="swap"
          ref={help}
          text="chat_swap"
          size="s"
          {...state}
          onClick={on(ChatExchangeItem, 'sureExchange')}
        />
      </Card>
    </Box>
  )
})
