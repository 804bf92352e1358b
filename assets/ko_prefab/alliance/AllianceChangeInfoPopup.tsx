/*
 * Builds the popup for changing an alliance's details from the shared DetailsForm, adding a field
 * with a province toggle and one with a colour swatch and a pencil button.
 */
import { Checkbox, Dialog, IconButton, Picture } from '#/assets/kit'
import { DetailsForm, Field } from '#/assets/kit/alliance/form'
import { Node, on, prefab, ref, Toggle } from '@/engine'
import { AllianceChangeInfoPopup } from '@/features/alliance/form/AllianceChangeInfoPopup'
import { AllianceForm } from '@/features/alliance/form/AllianceForm'

export default prefab(() => {
  // form points at the AllianceForm on DetailsForm. Submitting calls the popup and not the form,
  // so the popup needs this ref to reach what was entered.
  const [form, limited, swatch] = [ref(AllianceForm), ref(Toggle), ref(Node)]
  // Text 102580 captions the toggle here, while AllianceCreateView gives the same id to the form
  // as provinceCaption; a change to that text shows in both.
  return (
    <Dialog name="AllianceChangeInfoPopup" title="102577" width={604} height={916}>
      <AllianceChangeInfoPopup form={form} provinceToggle={limited} allianceColor={swatch} />
      <DetailsForm
        ref={form}
        provinceCaption="league_setting_001"
        noLimit="100314"
        chooserTitle="100319"
        submit="102588"
        onSubmit={on(AllianceChangeInfoPopup, 'onChangeBtnClick')}
      >
        <Field caption="102580">
          <Checkbox
            name="provinceToggle"
            ref={limited}
            right={-8}
            onChange={on(AllianceChangeInfoPopup, 'onProvinceToggle')}
          />
        </Field>
        <Field caption="league_setting_002">
          <Picture ref={swatch} of="image/alliance/swatch" size={58} left={8} />
          <IconButton
            name="chooseColour"
            icon="pencil"
            right={0}
            onClick={on(AllianceChangeInfoPopup, 'onChangeAllianceColorClick')}
          />
        </Field>
      </DetailsForm>
    </Dialog>
  )
})
