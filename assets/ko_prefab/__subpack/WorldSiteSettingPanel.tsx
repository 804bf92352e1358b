/*
 * Lays out a small dialog with a site count, an explanatory text and a red button for giving a
 * site up. The component fills the count through its ref, and the button calls back into
 * onGiveSiteUpClick.
 */
import { Body, Dialog, Inset, Picture, TextButton, Value } from '#/assets/kit'
import { Label, on, prefab, ref } from '@/engine'
import { WorldSiteSettingPanel } from '@/features/worldSites/popup/WorldSiteSettingPanel'

export default prefab(() => {
  const count = ref(Label)
  // No height is given; the dialog relies on fit instead. In the inset the flag ends at 14 + 60 =
  // 74, so the value at 86 leaves a gap of 12.
  return (
    <Dialog name="WorldSiteSettingPanel" title="102066" icon="gear" width={540} fit={true}>
      <WorldSiteSettingPanel LabSiteNum={count} />
      <Inset width={456} height={80}>
        <Picture of="flag" size={60} left={14} />
        <Value ref={count} width={350} left={86} align="left" />
      </Inset>
      <Body text="wonder_042" width={440} />
      <TextButton
        name="giveUp"
        text="wonder_033"
        color="red"
        width={300}
        onClick={on(WorldSiteSettingPanel, 'onGiveSiteUpClick')}
      />
    </Dialog>
  )
})
