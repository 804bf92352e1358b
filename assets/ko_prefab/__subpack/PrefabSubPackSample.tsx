/*
 * Shows a small dialog of fixed size with one text label, which it passes to the sample component
 * beside it.
 */
import { Body, Dialog } from '#/assets/kit'
import { Label, prefab, ref } from '@/engine'
import { SubPackSampleComponent } from '@/ui/samples/SubPackSampleComponent'

export default prefab(() => {
  const label = ref(Label)
  return (
    <Dialog name="PrefabSubPackSample" title="Sub-package" width={480} height={260}>
      <SubPackSampleComponent label={label} />
      <Body ref={label} width={400} />
    </Dialog>
  )
})
