/*
 * Places two login buttons side by side in a full-size box. Both call OnBtnClick of
 * LoginAccountPanel, and the extra argument, 'wx' or 'guest', tells the handler which one was
 * pressed.
 */
import { Box, FILL, Line, TextButton } from '#/assets/kit'
import { on, prefab } from '@/engine'
import { LoginAccountPanel } from '@/features/account/login/LoginAccountPanel'

export default prefab(() => (
  <Box name="LoginAccountPanel" {...FILL}>
    <LoginAccountPanel />
    <Line name="account_panel" gap={20} height={80} bottom={160}>
      <TextButton
        name="button_accountWX"
        text="login_platform"
        size="l"
        width={280}
        onClick={on(LoginAccountPanel, 'OnBtnClick', 'wx')}
      />
      <TextButton
        name="button_accountGuest"
        text="login_guest"
        color="blue"
        size="l"
        width={280}
        onClick={on(LoginAccountPanel, 'OnBtnClick', 'guest')}
      />
    </Line>
  </Box>
))
