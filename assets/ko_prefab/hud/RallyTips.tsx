/*
 * Places the rally mail toast 96 higher than the battle toast, at 414 against 318, with one shared
 * animation ref.
 */
import { ToastPlace } from '#/assets/kit/mail/toast'
import { Animation, prefab, ref } from '@/engine'
import { AssemblyMailTipsComponent } from '@/features/mail/toasts/rallyToast'

export default prefab(() => {
  const anim = ref(Animation)
  return (
    <ToastPlace anim={anim} bottom={414}>
      <AssemblyMailTipsComponent anim={anim} />
    </ToastPlace>
  )
})
