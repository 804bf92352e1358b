/*
 * Builds a dialog with one labelled switch for each key of DEV_SWITCHES, all reporting to
 * toggleEvent on DevSwitchPanel.
 */
import { Body, Dialog, Inset, Switch } from '#/assets/kit'
import { on, prefab, ref, Toggle } from '@/engine'
import { DEV_SWITCHES, DevSwitchPanel } from '@/features/account/developer/DevSwitchPanel'

export default prefab(() => {
  // A key becomes the switch's node name and, after the prefix dev_, its text.
  const names = Object.keys(DEV_SWITCHES)
  // Same order as names, so toggles[i] belongs to names[i].
  const toggles = names.map(() => ref(Toggle))
  return (
    <Dialog name="DevSwitchPanel" title="dev_title" icon="flask" fit={true} gap={6}>
      <DevSwitchPanel toggles={toggles} />
      {names.map((name, i) => (
        <Inset width={500} height={68}>
          <Body text={`dev_${name}`} size={23} left={20} width={360} height={56} align="left" />
          <Switch name={name} ref={toggles[i]} right={14} onChange={on(DevSwitchPanel, 'toggleEvent')} />
        </Inset>
      ))}
    </Dialog>
  )
})
