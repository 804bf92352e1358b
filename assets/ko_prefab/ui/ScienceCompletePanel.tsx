/*
 * Celebrates a finished science with its icon, name and description. The title ref goes both to
 * Feast and to ScienceCompletePanel, so they work with the same title effect, and the button
 * closes the panel through BaseUI.
 */
import { Body, TextButton, Title } from '#/assets/kit'
import { Feast } from '#/assets/kit/feast'
import { Preview } from '#/assets/kit/hud'
import { Label, on, prefab, ref, Sprite } from '@/engine'
import { ScienceCompletePanel } from '@/features/science/signs/ScienceCompletePanel'
import { BaseUI } from '@/ui/base'
import { EffectTitlePrefab } from '@/ui/effects'

export default prefab(() => {
  const [title, icon, name, words] = [ref(EffectTitlePrefab), ref(Sprite), ref(Label), ref(Label)]
  return (
    <Feast name="ScienceCompletePanel" title={title}>
      <ScienceCompletePanel title={title} icon={icon} nameLabel={name} descLabel={words} />
      <Preview ref={icon} size={220} y={120} />
      <Title ref={name} size={34} width={560} y={-44} />
      <Body ref={words} color="white" size={26} width={520} y={-110} />
      <TextButton text="100098" size="l" width={300} y={-330} onClick={on(BaseUI, 'close')} />
    </Feast>
  )
})
