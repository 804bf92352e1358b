/*
 * Lays out the alliance settings as a veil, a full-size button behind the box, and a column of
 * entries. A tap outside the box and the box's own close button both call onCloseSettingClick. The
 * entries share one handler, which tells them apart by the function id sent as a string.
 */
import { Box, type ButtonColor, DialogBox, FILL, type PictureName, TextButton, Veil } from '#/assets/kit'
import { GameDefine } from '@/core/const'
import { Button, Node, on, prefab, type Ref, ref } from '@/engine'
import { AllianceMainSettingComponent } from '@/features/alliance/main/AllianceMainSettingComponent'

export default prefab(() => {
  // Five of the eight entries have a ref here, so the component can reach them one by one. The
  // other three are built without one.
  const parts = {
    BtnChangeMsg: ref(Node),
    BtnGiveUpLeader: ref(Node),
    BtnDissolutionAlliance: ref(Node),
    BtnReplaceLeader: ref(Node),
    BtnLeaveAlliance: ref(Node),
  }
  // Makes a new handler at each call, one for the background and one for the close button.
  const hide = () => on(AllianceMainSettingComponent, 'onCloseSettingClick')
  // The name does two jobs: it names the node and looks up the id in GameDefine.AllianceFunction,
  // so its type admits only keys of that table. For instance, entry('Leave', ...) sends
  // String(GameDefine.AllianceFunction.Leave). Without a colour an entry is blue; to give one
  // without a ref, pass undefined for mark.
  const entry = (
    name: keyof typeof GameDefine.AllianceFunction,
    text: string,
    icon: PictureName,
    mark?: Ref<Node>,
    color: ButtonColor = 'blue',
  ) => (
    <TextButton
      name={name}
      text={text}
      icon={icon}
      color={color}
      ref={mark}
      width={400}
      onClick={on(
        AllianceMainSettingComponent,
        'onAllianceFunctionClick',
        String(GameDefine.AllianceFunction[name]),
      )}
    />
  )
  return (
    <Box name="AllianceMainSetting" {...FILL}>
      <AllianceMainSettingComponent {...parts} />
      <Veil />
      <Box name="background" {...FILL}>
        <Button clickEvents={[hide()]} pressedScale={1} />
      </Box>
      <DialogBox title="102066" width={500} fit={true} gap={14} onClose={hide()}>
        {entry('PublicMsg', '102651', 'scroll')}
        {entry('ChangeInfo', '102577', 'pencil', parts.BtnChangeMsg)}
        {entry('GiveUpLeader', '102652', 'crown', parts.BtnGiveUpLeader)}
        {entry('ReplaceLeader', 'league_ui_005', 'crown', parts.BtnReplaceLeader)}
        {entry('InviteFriend', '104099', 'friends')}
        {entry('Jurisdiction', '102602', 'key')}
        {entry('Dissolution', '102653', 'bin', parts.BtnDissolutionAlliance, 'red')}
        {entry('Leave', '102654', 'compass', parts.BtnLeaveAlliance, 'red')}
      </DialogBox>
    </Box>
  )
})
