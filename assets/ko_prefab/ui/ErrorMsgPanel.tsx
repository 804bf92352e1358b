/*
 * Puts a message into a List inside a dialog and hands its label, with the close button, to the
 * ErrorMsgPanel component.
 */
import { Body, CloseButton, Dialog, List } from '#/assets/kit'
import { Label, Node, on, prefab, ref } from '@/engine'
import { ErrorMsgPanel } from '@/ui/information/ErrorMsgPanel'

export default prefab(() => {
  const words = ref(Label)
  const close = ref(Node)
  // close={false} goes to the Dialog; the CloseButton below is the one bound to OnCloseClick.
  return (
    <Dialog name="ErrorMsgPanel" title="102271" height={800} close={false}>
      <ErrorMsgPanel LabContent={words} BtnClose={close} />
      <List top={36} bottom={20}>
        <Body ref={words} width={490} align="left" anchorX={0.5} size={20} />
      </List>
      <CloseButton ref={close} top={-75} right={-28} onClick={on(ErrorMsgPanel, 'OnCloseClick')} />
    </Dialog>
  )
})
