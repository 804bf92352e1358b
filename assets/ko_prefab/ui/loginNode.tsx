/*
 * Builds the developer login dialog, where an account, a table path and a server are entered by
 * hand. The server comes from a group of options or from the id and address boxes, and a single
 * button passes control to DeveloperLoginNode, which reads the fields through its refs.
 */
import { Body, Checkbox, Dialog, Grid, Input, Line, Option, TextButton } from '#/assets/kit'
import { EditBox, Node, on, prefab, ref, Toggle, ToggleGroup } from '@/engine'
import { DeveloperLoginNode } from '@/features/account/developer/DeveloperLoginNode'

const WIDTH = 530
/**
 * Two of these and the grid gap of 6 make 526, within WIDTH. The id and address boxes, 160 + 360,
 * add up to the same 520 as two halves.
 */
const HALF = 260

export default prefab(() => {
  // Spread as a whole into DeveloperLoginNode, so the keys must equal its property names; renaming
  // one here breaks the wiring. toggleItem starts inactive. The three fixed options have no refs
  // and are reached through ServerList.
  const p = {
    LoginName: ref(EditBox),
    LoginConfPath: ref(EditBox),
    ServerIdBox: ref(EditBox),
    GameUrl: ref(EditBox),
    ServerList: ref(Node),
    toggleItem: ref(Node),
    AccountToggle: ref(Toggle),
  }
  // close={false} because this dialog is left through the login button. The ToggleGroup sits in
  // the grid beside the options, so picking one clears the others.
  return (
    <Dialog name="loginNode" title="dev_login_title" width={600} fit={true} gap={8} close={false}>
      <DeveloperLoginNode {...p} />
      <Line height={56}>
        <Input name="Name" ref={p.LoginName} hint="dev_account" width={HALF} most={80} />
        <Input name="confPath" ref={p.LoginConfPath} hint="dev_tables" width={HALF} />
      </Line>
      <Grid name="Servers" ref={p.ServerList} width={WIDTH} gap={6}>
        <ToggleGroup />
        <Option name="test" text="dev_host_fixed" width={HALF} />
        <Option name="official" text="dev_host_official" width={HALF} />
        <Option name="custom" text="dev_host_custom" width={HALF} />
        <Option name="toggleItem" ref={p.toggleItem} width={HALF} active={false} />
      </Grid>
      <Line height={56}>
        <Input name="serverid" ref={p.ServerIdBox} hint="110081" width={160} numeric={true} />
        <Input name="gameip" ref={p.GameUrl} hint="dev_address" width={360} />
      </Line>
      <Body text="dev_login_help" color="quiet" size={19} width={WIDTH} />
      <Checkbox name="AccountToggle" ref={p.AccountToggle} text="dev_platform_account" width={WIDTH} />
      <TextButton
        name="LoginBtn"
        text="dev_login"
        size="l"
        onClick={on(DeveloperLoginNode, 'onLoginClick')}
      />
    </Dialog>
  )
})
