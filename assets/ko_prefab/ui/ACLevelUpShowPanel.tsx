/*
 * Builds the screen that celebrates a new level, with a building above a row that reads from the
 * old level to the new one. ACLevelUpShowPanel writes both numbers, and the button calls its close
 * method.
 */
import { Line, Picture, Snug, TextButton } from '#/assets/kit'
import { Feast } from '#/assets/kit/feast'
import { Label, on, prefab, ref } from '@/engine'
import { ACLevelUpShowPanel } from '@/features/coins/collector/ACLevelUpShowPanel'
import { EffectTitlePrefab } from '@/ui/effects'

export default prefab(() => {
  // Both levels are plain labels, so swapping them here would compile and show the step backwards.
  const [title, before, after] = [ref(EffectTitlePrefab), ref(Label), ref(Label)]
  return (
    <Feast name="ACLevelUpShowPanel" title={title}>
      <ACLevelUpShowPanel title={title} LabLevelBefore={before} LabLevelAfter={after} />
      <Picture of="texture/building_new/building_shougeji" size={280} y={110} />
      <Line gap={14} y={-110}>
        <Snug text="102214" size={36} />
        <Snug ref={before} size={44} />
        <Picture of="next" size={52} />
        <Snug ref={after} size={56} color="news" />
      </Line>
      <TextButton
        name="ok"
        text="102213"
        size="l"
        width={300}
        y={-250}
        onClick={on(ACLevelUpShowPanel, 'close')}
      />
    </Feast>
  )
})
