/*
 * A general question with a title, a text, an optional tick box and two buttons, filled in by
 * `ConfirmPanel` at run time. Closing, cancelling and agreeing call three separate handlers, so
 * the component can tell them apart.
 */
import { Body, buttonFaces, Checkbox, Dialog, Line, PriceButton, TextButton } from '#/assets/kit'
import { Label, Node, on, prefab, RichText, ref, Toggle } from '@/engine'
import { ConfirmPanel } from '@/ui/confirm/ConfirmPanel'
import { KeyButton } from '@/ui/controls'

export default prefab(() => {
  // `no` and `yes` are the captions of the buttons, whose text keys here are just the starting
  // values.
  const [title, content, no, yes, price] = [ref(Label), ref(Label), ref(Label), ref(Label), ref(Label)]
  // `cost` covers the price part of the agreeing button, which can be hidden for a question that
  // costs nothing. `sureFaces` holds a yellow look for the paid case and a green one for the free
  // case.
  const [close, cancel, sure, cost] = [ref(Node), ref(Node), ref(Node), ref(Node)]
  // `rich` and `content` are two bodies of equal size for the same text, one with markup and one
  // without. `sureKey` reaches the same button as `sure` and `yes`, since a button can fill
  // several refs given as an array.
  const [rich, mark, sureKey] = [ref(RichText), ref(Toggle), ref(KeyButton)]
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
        sureKey={sureKey}
        sureFaces={{ paid: buttonFaces('yellow', 'l'), free: buttonFaces('green', 'l') }}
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
          ref={[sure, yes, sureKey]}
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
