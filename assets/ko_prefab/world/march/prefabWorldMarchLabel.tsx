/*
 * Builds the name under an army on the map; WorldMarchLabelComponent writes it through the shared
 * ref.
 */
import { Title } from '#/assets/kit'
import { Label, Node, prefab, ref } from '@/engine'
import { WorldMarchLabelComponent } from '@/features/world/armies/WorldMarchLabelComponent'

export default prefab(() => {
  const name = ref(Label)
  return (
    <Node name="prefabWorldMarchLabel">
      <WorldMarchLabelComponent nameLabel={name} />
      <Title ref={name} size={17} smallest={14} width={180} y={-44} />
    </Node>
  )
})
