/*
 * Builds the settings dialog: two grids of labelled switches and a list of blocked players. Short
 * tables describe the switches, and one helper turns a table into rows plus a matching array of
 * toggle refs. The rows go into a grid while the refs go to the component that handles the clicks,
 * so component and widgets meet through shared refs. Each grid reports to a different component.
 */
import {
  Body,
  Box,
  Dialog,
  Grid,
  type Handler,
  Inset,
  LongList,
  Name,
  Picture,
  type PictureName,
  Row,
  Switch,
  TextButton,
} from '#/assets/kit'
import { PlayerHead } from '#/assets/kit/playerHead'
import { Label, type Node, on, prefab, ref, Toggle } from '@/engine'
import { BlockPlayerItem } from '@/features/account/settings/BlockPlayerItem'
import { PushSwitchComponent } from '@/features/account/settings/PushSwitchComponent'
import { UserSettingPanel } from '@/features/account/settings/UserSettingPanel'
import { EntryList } from '@/ui/lists'
import { Avatar } from '@/ui/widgets/Avatar'

const WIDTH = 536

type Choice = [name: string, text: string, icon: PictureName]

/**
 * Order matters: the refs handed over as SwitchList follow it, so music is index 0 and vip index
 * 3. Inserting an entry shifts the index of those after it.
 */
const SETTINGS: Choice[] = [
  ['music', '102067', 'horn'],
  ['sound', '102068', 'speaker'],
  ['easyMove', '102069', 'home'],
  ['vip', 'setting_vip', 'crown'],
]
const NOTICES: Choice[] = [
  ['CoinCollect', 'notify_collector', 'coins'],
  ['BeScouted', 'notify_scouted', 'search'],
  ['BeAttacked', 'notify_attacked', 'missile'],
  ['AllianceChat', 'notify_alliance', 'flag'],
  ['PersonalChat', 'notify_private', 'chat'],
]

/**
 * Goes over the table twice, refs first and then rows that take toggles[i], so both arrays have
 * the same length and order. Two rows of 263 and a grid gap of 8 come to 534, just inside WIDTH.
 */
function switches(choices: Choice[], onChange: Handler) {
  const toggles = choices.map(() => ref(Toggle))
  const rows = choices.map(([name, text, icon], i) => (
    <Inset width={263} height={72}>
      <Picture of={icon} size={38} left={8} />
      <Body text={text} size={19} smallest={15} left={51} width={119} height={60} align="left" />
      <Switch name={name} ref={toggles[i]} right={4} scale={0.88} onChange={onChange} />
    </Inset>
  ))
  return { toggles, rows }
}

/**
 * The refs are made inside the function, so each call ties its own label and head to its own
 * BlockPlayerItem. The button takes 166 + 14 = 180 from the right edge, within the 190 given as
 * room.
 */
function BlockedRow(): Node {
  const [name, head] = [ref(Label), ref(Avatar)]
  return (
    <Row width={WIDTH - 8} height={88} titleRef={name} indent={96} room={190}>
      <BlockPlayerItem item_name={name} item_icon={head} />
      <PlayerHead ref={head} width={66} left={16} y={3} />
      <TextButton
        name="unblock"
        text="setting_14"
        color="blue"
        size="s"
        width={166}
        right={14}
        y={3}
        onClick={on(BlockPlayerItem, 'onBlock')}
      />
    </Row>
  )
}

export default prefab(() => {
  // Shared by the LongList and the panel component, which is how UserSettingPanel reaches the list
  // it has to fill.
  const blocked = ref(EntryList)
  const settings = switches(SETTINGS, on(UserSettingPanel, 'onSwitchClick'))
  const notices = switches(NOTICES, on(PushSwitchComponent, 'onSwitchClick'))
  return (
    <Dialog name="UserSettingPanel" title="102066" icon="speaker" width={600} fit={true} gap={10}>
      <UserSettingPanel SwitchList={settings.toggles} blocked={blocked} />
      <Grid name="settings" width={WIDTH} gap={8}>
        {settings.rows}
      </Grid>
      <Name text="notify_title" width={WIDTH} />
      <Grid name="pushSwitchNode" width={WIDTH} gap={8}>
        <PushSwitchComponent SwitchList={notices.toggles} />
        {notices.rows}
      </Grid>
      <Name text="102070" width={WIDTH} />
      <Box width={WIDTH} height={270}>
        <LongList name="blocked" ref={blocked} width={WIDTH} height={270} empty="102071" emptyIcon="truce">
          <BlockedRow />
        </LongList>
      </Box>
    </Dialog>
  )
})
