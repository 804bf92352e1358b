/*
 * Builds the dialog for choosing one army line from a box. Cards, selection frames and locks are
 * three parallel arrays with one entry per army line, and the confirm button calls
 * clickSelectArmy.
 */
import { Body, Dialog, Locked, Selected, TextButton } from '#/assets/kit'
import { Thing } from '#/assets/kit/things'
import { ARMY_LINES } from '@/core/tools/rules/goods'
import { Node, on, prefab, ref } from '@/engine'
import { BagSelectArmyPanel } from '@/features/bag/dialogs/BagSelectArmyPanel'
import { PropItem } from '@/ui/items'

export default prefab(() => {
  const cards = ARMY_LINES.map(() => ref(PropItem))
  const frames = ARMY_LINES.map(() => ref(Node))
  const locks = ARMY_LINES.map(() => ref(Node))
  // Index i must mean the same line in all three arrays. The offset (i - 1) * 166 centres exactly
  // three cards, at -166, 0 and 166; a fourth would land at 332 and unbalance the row.
  return (
    <Dialog name="BagSelectArmyPanel" title="army_box001" height={480}>
      <BagSelectArmyPanel cards={cards} selectFrames={frames} locks={locks} />
      <Body text="army_box002" width={480} height={64} top={28} />
      {cards.map((card, i) => (
        <Thing name={`card${i}`} ref={card} width={140} x={(i - 1) * 166} y={12}>
          <Locked ref={locks[i]} />
          <Selected ref={frames[i]} />
        </Thing>
      ))}
      <TextButton text="102252" size="l" bottom={20} onClick={on(BagSelectArmyPanel, 'clickSelectArmy')} />
    </Dialog>
  )
})
