/*
 * Builds a dialog that can show a text or a grid of rewards under a title set by the component.
 */
import { Body, Dialog, List, TextButton } from '#/assets/kit'
import { Label, Node, on, prefab, ref } from '@/engine'
import { MessageInfoPanel } from '@/ui/information/MessageInfoPanel'

export default prefab(() => {
  const [title, words] = [ref(Label), ref(Label)]
  // text and reward lie over nearly the same area, so MessageInfoPanel should show one of them.
  // cells is the inside of the reward list, where the items go; reward is the whole list.
  const [text, reward, cells] = [ref(Node), ref(Node), ref(Node)]
  return (
    <Dialog name="MessageInfoPanel" titleRef={title} height={520}>
      <MessageInfoPanel
        LabTitle={title}
        LabContent={words}
        TextNode={text}
        RewardNode={reward}
        RewardContent={cells}
      />
      <List ref={text} top={36} bottom={100}>
        <Body ref={words} width={490} align="left" anchorX={0.5} />
      </List>
      <List
        ref={reward}
        top={40}
        bottom={100}
        width={446}
        sides={4}
        grid={true}
        gap={14}
        contentRef={cells}
      />
      <TextButton text="102321" width={240} bottom={24} onClick={on(MessageInfoPanel, 'onCloseClick')} />
    </Dialog>
  )
})
