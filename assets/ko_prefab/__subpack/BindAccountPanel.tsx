/*
 * Lays out the account binding dialog: the character, the reward for binding, a mark for a bound
 * account, and buttons to bind and to claim. Closing, binding and claiming call methods of
 * BindAccountPanel, so a new way to close should go through OnCloseClick too.
 */
import {
  Body,
  ClaimButton,
  Dialog,
  Inset,
  ItemCell,
  Line,
  Name,
  Picture,
  Snug,
  TextButton,
} from '#/assets/kit'
import { CharacterRow } from '#/assets/kit/account'
import { BIND_REWARD_GOLD } from '@/core/const/account'
import { Node, on, prefab, ref } from '@/engine'
import { BindAccountPanel } from '@/features/account/binding/BindAccountPanel'
import { UserServerItem } from '@/features/account/servers/UserServerItem'

export default prefab(() => {
  // The mark, the reward box and both buttons start switched on here; BindAccountPanel has the
  // refs to change that. As the dialog fits its content, their heights count towards its size.
  const p = {
    character: ref(UserServerItem),
    bindBtn: ref(Node),
    boundMark: ref(Node),
    rewardTip: ref(Node),
    rewardBtn: ref(Node),
  }
  // The gold count comes from BIND_REWARD_GOLD, not from a number typed here. Beside it the text
  // runs from 132 to 484 in a box 500 wide, leaving 16 at either end.
  return (
    <Dialog
      name="BindAccountPanel"
      title="account_bind"
      icon="lock"
      fit={true}
      gap={14}
      onClose={on(BindAccountPanel, 'OnCloseClick')}
    >
      <BindAccountPanel {...p} />
      <Name text="APP005" width={480} />
      <CharacterRow ref={p.character} />
      <Inset name="rewardTip" ref={p.rewardTip} width={500} height={130}>
        <ItemCell quality={4} of="gold" count={BIND_REWARD_GOLD} left={16} />
        <Body text="account_bind_reward" left={132} width={352} height={110} align="left" />
      </Inset>
      <Line name="bound" ref={p.boundMark} height={48}>
        <Picture of="check" size={44} />
        <Snug text="account_bound" color="good" size={28} />
      </Line>
      <TextButton
        name="link"
        ref={p.bindBtn}
        text="account_bind_now"
        size="l"
        width={360}
        onClick={on(BindAccountPanel, 'OnBindClick')}
      />
      <ClaimButton
        name="claim"
        ref={p.rewardBtn}
        text="102159"
        size="l"
        onClick={on(BindAccountPanel, 'OnRewardClick')}
      />
    </Dialog>
  )
})
