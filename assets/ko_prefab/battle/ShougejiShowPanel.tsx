/*
 * Shows a building with a glow behind it, a name and a text, all from fixed keys.
 * ShougejiShowPanel therefore gets no refs and is here to receive the button's click in
 * OnLevelClick.
 */
import { Body, Dialog, Name, Picture, TextButton } from '#/assets/kit'
import { on, prefab } from '@/engine'
import { ShougejiShowPanel } from '@/features/home/areas/ShougejiShowPanel'

export default prefab(() => (
  <Dialog name="ShougejiShowPanel" title="102006" height={580}>
    <ShougejiShowPanel />
    <Picture of="kit/glow" scale={2.4} y={104} />
    <Picture of="texture/building_new/building_shougeji" size={210} y={116} />
    <Name text="102008" size={27} width={470} y={-12} />
    <Body text="102011" size={24} width={470} y={-84} />
    <TextButton
      text="102007"
      size="l"
      width={300}
      bottom={18}
      onClick={on(ShougejiShowPanel, 'OnLevelClick')}
    />
  </Dialog>
))
