import { Body, Checkbox, Dialog, Line, PriceButton, TextButton } from '#/assets/kit'
import { Label, Node, on, prefab, RichText, ref, Toggle } from '@/engine'
import { ConfirmPanel } from '@/ui/confirm/ConfirmPanel'

export default prefab(() => {
  const [title, content, no, yes, price] = [ref(Label), ref(Label), ref(Label), ref(Label), ref(Label)]
  const [close, cancel, sure, cost] = [ref(Node), ref(Node), ref(Node), ref(Node)]
  const [rich, mark] = [ref(RichText), ref(Toggle)]
  return (
    <Dialog
      name="ConfirmPanel"
      titleRef={title}
      closeRef={close}
      onClose={on(ConfirmPanel, 'OnCloseClick')}
      width={540}
      fit={true}
    >
      <ConfirmPanel
        LabTitle={title}
        LabContent={content}
        richTextContent={rich}
        BtnClose={close}
        BtnCancle={cancel}
        LabBtnCancle={no}
        BtnSure={sure}
        LabBtnSure={yes}
        sureBtnResIcon={cost}
        sureBtnResCnt={price}
        MarkToggle={mark}
      />
      <Body ref={content} name="content" size={26} width={430} />
      <Body ref={rich} rich={true} name="richContent" size={26} width={430} />
      <Checkbox ref={mark} text="102253" width={430} />
      <Line name="buttons" gap={16} height={84}>
        <TextButton
          ref={[cancel, no]}
          name="button_no"
          text="102251"
          size="l"
          color="blue"
          width={222}
          onClick={on(ConfirmPanel, 'OnCancelClick')}
        />
        <PriceButton
          ref={[sure, yes]}
          name="button_yes"
          text="102252"
          icon="gold"
          costRef={cost}
          priceRef={price}
          width={222}
          onClick={on(ConfirmPanel, 'OnSureClick')}
        />
      </Line>
    </Dialog>
  )
})
