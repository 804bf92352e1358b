/*
 * Builds the player's account dialog: a card with the player's own data, a grid of action tiles,
 * and the version line. Two components share the work: `OwnCard` looks after avatar, name, city
 * and the card's buttons, while `UserInfoPanel` handles the tiles and the version. Tiles that lead
 * to another panel go through `opens`, which passes the panel's name to one common handler; the
 * others call a method of their own. Tiles that may have to be hidden or changed have a ref.
 */
import {
  Body,
  Box,
  Dialog,
  Grid,
  type Handler,
  type Holding,
  IconButton,
  Inset,
  Name,
  Picture,
  type PictureName,
  Quiet,
  TextButton,
  Value,
} from '#/assets/kit'
import { FriendRequestBadge } from '#/assets/kit/friends'
import { PlayerHead } from '#/assets/kit/playerHead'
import { Label, Node, on, prefab, ref } from '@/engine'
import { type Destination, UserInfoPanel } from '@/features/account/hub/UserInfoPanel'
import { OwnCard } from '@/features/profile'
import { KeyButton } from '@/ui/controls'
import { Avatar } from '@/ui/widgets/Avatar'

/**
 * The grid is 6 narrower than this: 530 is exactly three tiles of 170 and two gaps of 10. Widening
 * the tiles or the gap without this value would leave room for only two in a row.
 */
const WIDTH = 536
/**
 * Common placement of name, city and id. The avatar ends at 16 + 108 = 124, so starting at 140
 * leaves a gap of 16.
 */
const WORDS = { left: 140, width: 250, align: 'left' } as const

interface Action extends Holding {
  icon: PictureName
  text: string
  /**
   * Optional: without it the tile gets no `KeyButton` and does not react to taps, as with
   * `gameClub`, which also starts inactive.
   */
  onClick?: Handler
}

/**
 * One tile of the grid. `place` passes name, ref and active state on to the picture; it is spread
 * first, so the fixed background and size win over anything given in it. `children` come last and
 * are drawn over the icon and text, which is how the friends tile carries its request badge.
 */
const Tile = ({ icon, text, onClick, children, ...place }: Action): Node => (
  <Picture {...place} of="kit/row" width={170} height={128}>
    {onClick && <KeyButton clickEvents={[onClick]} />}
    <Picture of={icon} size={68} y={22} />
    <Body text={text} size={21} smallest={15} width={154} height={40} y={-32} />
    {children}
  </Picture>
)

/**
 * Makes a click handler that calls `onOpenClick` with the given panel name. The type `Destination`
 * limits the names, so a misspelt panel fails to compile instead of failing on a tap.
 */
const opens = (panel: Destination) => on(UserInfoPanel, 'onOpenClick', panel)

export default prefab(() => {
  // Spread into `UserInfoPanel`, so the keys are its prop names. `idLabel` is shown on the card
  // among the parts of `OwnCard`, yet it is filled through `UserInfoPanel`; it must stay in this
  // object when the card is rearranged.
  const p = {
    idLabel: ref(Label),
    promotionNode: ref(Node),
    appRewardNode: ref(Node),
    btnChangeServer: ref(Node),
    btnBindAccount: ref(Node),
    changeLanguage: ref(Node),
    btnGongZhongHao: ref(Node),
    btnGameClub: ref(Node),
    devSwitchNode: ref(Node),
    versionLabel: ref(Label),
  }
  // The same arrangement for `OwnCard`. `PlayerIcon` is typed as `Avatar`, so the component gets
  // the avatar itself and not just its node. `BtnChangeCity` is the only one of the card's buttons
  // with a ref; the rename and copy buttons are wired by their click handlers alone.
  const card = { PlayerIcon: ref(Avatar), LabName: ref(Label), LabCity: ref(Label), BtnChangeCity: ref(Node) }
  return (
    <Dialog name="UserInfoPanel" title="102066" icon="gear" width={600} fit={true} gap={12}>
      <UserInfoPanel {...p} />
      <Inset width={WIDTH} height={148}>
        <OwnCard {...card} />
        <PlayerHead
          name="avatar"
          ref={card.PlayerIcon}
          width={108}
          left={16}
          onClick={on(OwnCard, 'onAvatarClick')}
        />
        <Name ref={card.LabName} name="name" {...WORDS} size={28} y={38} />
        <Value ref={card.LabCity} name="city" {...WORDS} size={22} y={0} />
        <Quiet ref={p.idLabel} name="id" {...WORDS} size={21} y={-38} />
        <IconButton name="rename" icon="pencil" right={14} y={34} onClick={on(OwnCard, 'onRenameClick')} />
        <IconButton
          name="changeCity"
          ref={card.BtnChangeCity}
          icon="pin"
          right={86}
          y={34}
          onClick={on(OwnCard, 'onChangeCityClick')}
        />
        <TextButton
          name="copy"
          text="112035"
          color="blue"
          size="s"
          right={14}
          y={-38}
          onClick={on(OwnCard, 'onCopyClick')}
        />
      </Inset>
      <Grid name="actions" width={WIDTH - 6} gap={10}>
        <Tile name="options" icon="speaker" text="102066" onClick={opens('UserSettingPanel')} />
        <Tile
          name="language"
          ref={p.changeLanguage}
          icon="globe"
          text="102768"
          onClick={opens('ChooseLanguagePanel')}
        />
        <Tile
          name="characters"
          ref={p.btnChangeServer}
          icon="cap"
          text="112036"
          onClick={opens('ChooseServerPanel')}
        />
        <Tile name="friends" icon="friends" text="102087" onClick={on(UserInfoPanel, 'onFriendsClick')}>
          <FriendRequestBadge />
        </Tile>
        <Tile
          name="bind"
          ref={p.btnBindAccount}
          icon="lock"
          text="account_bind"
          onClick={on(UserInfoPanel, 'onBindClick')}
        />
        <Tile name="migrate" icon="share" text="APP001" onClick={on(UserInfoPanel, 'onMigrateClick')} />
        <Tile
          name="promotion"
          ref={p.promotionNode}
          icon="dice"
          text="102092"
          onClick={opens('PromotionListPanel')}
        />
        <Tile
          name="appReward"
          ref={p.appRewardNode}
          icon="gift"
          text="app_reward_title"
          onClick={opens('MyAppRewardPanel')}
        />
        <Tile
          name="official"
          ref={p.btnGongZhongHao}
          icon="bell"
          text="102088"
          onClick={opens('PublicAddressPanel')}
        />
        <Tile name="gameClub" ref={p.btnGameClub} icon="trophy" text="account_club" active={false} />
        <Tile name="service" icon="help" text="102085" onClick={on(UserInfoPanel, 'onServiceClick')} />
        <Tile name="line" icon="chat" text="account_line" onClick={on(UserInfoPanel, 'onSocialClick')} />
        <Tile
          name="twitter"
          icon="horn"
          text="account_twitter"
          onClick={on(UserInfoPanel, 'onSocialClick')}
        />
        <Tile
          name="fixVersion"
          icon="wrench"
          text="account_repair"
          onClick={on(UserInfoPanel, 'onFixVersionClick')}
        />
        <Tile
          name="devSwitch"
          ref={p.devSwitchNode}
          icon="flask"
          text="dev_switches"
          onClick={on(UserInfoPanel, 'onDevSwitchClick')}
        />
      </Grid>
      <Box name="version" width={WIDTH} height={28}>
        <KeyButton clickEvents={[on(UserInfoPanel, 'onVersionClick')]} />
        <Quiet ref={p.versionLabel} width={WIDTH} />
      </Box>
    </Dialog>
  )
})
