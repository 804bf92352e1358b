/*
 * Asks for a new name and shows what the change costs. The component gets the input and the parts
 * of the cost line, and the button at the bottom calls `onSureClick`.
 */
import { Body, Dialog, Input, Line, Picture, Snug, TextButton } from '#/assets/kit'
import { EditBox, Label, Node, on, PriceTag, prefab, ref } from '@/engine'
import { ChangeNamePanel } from '@/features/profile/edits/ChangeNamePanel'
import { KeyButton } from '@/ui/controls'

export default prefab(() => {
  // Made apart from `parts` because it isn't a prop of the component: the `PriceTag` on the gold
  // label takes it, which ties that price to this button.
  const sure = ref(KeyButton)
  // The cost line would need 310 + 40 + 90 + 150 = 590 with everything shown, more than the
  // dialog's 540, so the free label stands in for the gold parts.
  const parts = {
    LabFree: ref(Label),
    LabGold: ref(Label),
    LabContent: ref(Label),
    GoldIcon: ref(Node),
    InputBox: ref(EditBox),
  }
  return (
    <Dialog name="ChangeNamePanel" title="102318" icon="pencil" width={540} fit={true}>
      <ChangeNamePanel {...parts} />
      <Body text="100146" size={24} width={450} />
      <Input ref={parts.InputBox} hint="102177" width={420} />
      <Line name="cost" height={44}>
        <Snug ref={parts.LabContent} color="plain" size={23} width={310} />
        <Picture ref={parts.GoldIcon} of="gold" size={40} />
        <Snug ref={parts.LabGold} color="name" size={27} width={90}>
          <PriceTag of={sure} />
        </Snug>
        <Snug ref={parts.LabFree} text="100147" color="good" size={25} width={150} />
      </Line>
      <TextButton
        name="sure"
        ref={sure}
        text="102321"
        size="l"
        onClick={on(ChangeNamePanel, 'onSureClick')}
      />
    </Dialog>
  )
})
