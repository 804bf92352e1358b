/*
 * Builds a small toast with a horn picture, a line of text and a short caption. The click handler
 * sits on the plate itself and leads to ShowDetail on the component, which gets both labels
 * through refs.
 */
import { Body, Name, Picture } from '#/assets/kit'
import { ToastPlate } from '#/assets/kit/mail/toast'
import { Label, on, prefab, ref } from '@/engine'
import { AssemblyMailTipsPanelComponent } from '@/features/mail/toasts/rallyToast'

export default prefab(() => {
  const label = ref(Label)
  const caption = ref(Label)
  return (
    <ToastPlate name="rallyToast" onClick={on(AssemblyMailTipsPanelComponent, 'ShowDetail')}>
      <AssemblyMailTipsPanelComponent label={label} caption={caption} />
      <Picture of="horn" size={60} x={-158} y={3} />
      <Body ref={label} size={20} smallest={15} x={-120} y={3} width={220} height={64} align="left" />
      <Name ref={caption} color="good" size={22} x={146} y={3} width={88} />
    </ToastPlate>
  )
})
