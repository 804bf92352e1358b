/*
 * Builds the view for founding an alliance from the shared DetailsForm, with its own captions and
 * a hint in place of extra fields.
 */
import { Body, Box, FILL } from '#/assets/kit'
import { DetailsForm } from '#/assets/kit/alliance/form'
import { on, prefab, ref } from '@/engine'
import { AllianceCreateView } from '@/features/alliance/form/AllianceCreateView'
import { AllianceForm } from '@/features/alliance/form/AllianceForm'

export default prefab(() => {
  // Submitting calls AllianceCreateView, which therefore needs this ref to get at the form.
  const form = ref(AllianceForm)
  return (
    <Box name="AllianceCreateView" {...FILL}>
      <AllianceCreateView form={form} />
      <DetailsForm
        ref={form}
        provinceCaption="102580"
        noLimit="102584"
        chooserTitle="100329"
        submit="102614"
        onSubmit={on(AllianceCreateView, 'onCreateBtnClick')}
      >
        <Body text="alliance_founding_hint" color="quiet" width={480} height={96} />
      </DetailsForm>
    </Box>
  )
})
