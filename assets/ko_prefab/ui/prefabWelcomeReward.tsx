/*
 * Builds the welcome reward dialog: a picture, two units joined by a plus sign, an invitation with
 * a friend's avatar, and a line of three buttons. WelcomeRewardComponent receives the nodes, the
 * avatar and the unit refs and handles the clicks. The buy price and the units come from
 * GameDefine.
 */
import {
  Body,
  Box,
  ClaimButton,
  Dialog,
  Inset,
  Line,
  Picture,
  PriceButton,
  TextButton,
  Value,
} from '#/assets/kit'
import { PlayerHead } from '#/assets/kit/playerHead'
import { Thing } from '#/assets/kit/things'
import { GameDefine } from '@/core/const'
import { Node, on, prefab, ref } from '@/engine'
import { WelcomeRewardComponent } from '@/features/share/welcome/WelcomeRewardComponent'
import { PropItem } from '@/ui/items'
import { Avatar } from '@/ui/widgets/Avatar'

/**
 * Taken once when the module loads, so the price on the button and the number of unit refs stay as
 * they were at that moment.
 */
const { price, units: UNITS } = GameDefine.WELCOME_REWARD

export default prefab(() => {
  // The three buttons share one Line and none is marked inactive here, so which of them show is
  // left to the component.
  const [invite, claim, buy, invitation] = [ref(Node), ref(Node), ref(Node), ref(Node)]
  // Makes one ref for each configured unit, but the layout places exactly units[0] and units[1]
  // around the plus. A change in the number of units needs a matching change in that Line.
  const [friend, units] = [ref(Avatar), UNITS.map(() => ref(PropItem))]
  // Offsets are counted from the top: the inset ends at 274 + 180 = 454, and the invitation starts
  // at 470, 16 below it.
  return (
    <Dialog name="WelcomeRewardPanel" title="101101" icon="gift" width={590} height={780}>
      <WelcomeRewardComponent
        inviteButton={invite}
        getButton={claim}
        buyButton={buy}
        sharedesc={invitation}
        friend={friend}
        units={units}
      />
      <Picture of="home/welcome_ship" size={244} top={6} />
      <Value text="112349" size={26} width={510} top={232} />
      <Inset width={510} height={180} top={274}>
        <Line gap={24}>
          <Thing ref={units[0]} width={136} />
          <Picture of="plus" size={48} />
          <Thing ref={units[1]} width={136} />
        </Line>
      </Inset>
      <Box ref={invitation} name="sharedesc" width={510} height={100} top={470}>
        <PlayerHead ref={friend} left={6} />
        <Body text="102374" size={24} width={390} height={96} right={0} />
      </Box>
      <Line gap={16} bottom={24} height={78}>
        <PriceButton
          ref={buy}
          name="buy"
          text="102075"
          price={price}
          icon="gold"
          onClick={on(WelcomeRewardComponent, 'buyBtnClick')}
        />
        <TextButton
          ref={invite}
          name="invite"
          text="102375"
          size="l"
          onClick={on(WelcomeRewardComponent, 'inviteBtnClick')}
        />
        <ClaimButton
          ref={claim}
          name="claim"
          text="101117"
          size="l"
          onClick={on(WelcomeRewardComponent, 'getRewardBtnClick')}
        />
      </Line>
    </Dialog>
  )
})
