/*
 * Builds a toast with a result line above a title line. A click on the plate calls showMailPanel
 * on the component, which gets both labels and both icons through refs.
 */
import { Body, Name, Picture } from '#/assets/kit'
import { ToastPlate } from '#/assets/kit/mail/toast'
import { Label, Node, on, prefab, ref } from '@/engine'
import { AttackMonsterMailTipsPanelComponent } from '@/features/mail/toasts/battleToast'

export default prefab(() => {
  // The two icons share one spot (x -154, y 3) and both start active, so which of them shows is
  // left to the component.
  const [result, title, win, lose] = [ref(Label), ref(Label), ref(Node), ref(Node)]
  return (
    <ToastPlate name="battleToast" onClick={on(AttackMonsterMailTipsPanelComponent, 'showMailPanel')}>
      <AttackMonsterMailTipsPanelComponent
        resultLabel={result}
        titleLabel={title}
        winIcon={win}
        loseIcon={lose}
      />
      <Picture ref={win} of="trophy" size={64} x={-154} y={3} />
      <Picture ref={lose} of="plaster" size={60} x={-154} y={3} />
      <Name ref={result} size={27} x={-112} y={18} width={240} align="left" />
      <Body ref={title} size={20} smallest={15} x={-112} y={-13} width={250} height={28} align="left" />
      <Picture of="mail" size={46} x={164} y={3} />
    </ToastPlate>
  )
})
