/*
 * Shows a title with a long text in one of two forms, plain or rich, each in its own scrolling
 * list, above a closing button. DetailPanel holds both lists, both texts and the frame.
 */
import { Body, Dialog, List, TextButton } from '#/assets/kit'
import { Label, Node, on, prefab, RichText, ref } from '@/engine'
import { DetailPanel } from '@/ui/information/DetailPanel'

export default prefab(() => {
  // The two lists cover the same area and both start switched on, so one has to be off for the
  // other to be readable.
  const [title, plain] = [ref(Label), ref(Label)]
  const rich = ref(RichText)
  const [frame, plainList, richList] = [ref(Node), ref(Node), ref(Node)]
  return (
    <Dialog name="DetailPanel" titleRef={title} frameRef={frame}>
      <DetailPanel
        LabTitle={title}
        LabContent={plain}
        richTextContent={rich}
        labNode={plainList}
        richTextNode={richList}
        outNode={frame}
      />
      <List ref={plainList} top={36} bottom={100}>
        <Body ref={plain} width={490} align="left" anchorX={0.5} />
      </List>
      <List ref={richList} top={36} bottom={100}>
        <Body ref={rich} rich={true} width={490} align="left" anchorX={0.5} />
      </List>
      <TextButton text="102252" width={240} bottom={24} onClick={on(DetailPanel, 'OnCloseClick')} />
    </Dialog>
  )
})
