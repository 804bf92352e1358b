/*
 * Places the battle mail toast above the foot of the screen; one animation ref links the place
 * with the component.
 */
import { ToastPlace } from '#/assets/kit/mail/toast'
import { Animation, prefab, ref } from '@/engine'
import { AttackMonsterMailTipsComponent } from '@/features/mail/toasts/battleToast'

export default prefab(() => {
  const anim = ref(Animation)
  return (
    <ToastPlace anim={anim} bottom={318}>
      <AttackMonsterMailTipsComponent anim={anim} />
    </ToastPlace>
  )
})
