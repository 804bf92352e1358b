/*
 * Builds a dialog that fits itself around a single buff cell; ThroneGetBuffPopup fills that cell
 * through a ref to the cell's component.
 */
import { Dialog } from '#/assets/kit'
import { BuffCell } from '#/assets/kit/throne/BuffCell'
import { prefab, ref } from '@/engine'
import { ThroneBuffCellComponent } from '@/features/throne/kingdom/ThroneBuffCellComponent'
import { ThroneGetBuffPopup } from '@/features/throne/kingdom/ThroneGetBuffPopup'

export default prefab(() => {
  const cell = ref(ThroneBuffCellComponent)
  return (
    <Dialog name="ThroneGetBuffPopup" title="112259" color="violet" fit={true}>
      <ThroneGetBuffPopup cell={cell} />
      <BuffCell ref={cell} width={490} />
    </Dialog>
  )
})
