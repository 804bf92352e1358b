/*
 * Builds the player's own profile card: avatar, name and a grid of captioned facts. Two components
 * share it. UserInfoNode gets the labels and gender nodes and handles the buff and gender clicks;
 * OwnCard gets the avatar, name and province and handles the avatar, rename, province and copy
 * clicks. An element's ref group therefore tells which component works with it.
 */
import {
  type AnyRef,
  Box,
  type Holding,
  IconButton,
  Inset,
  Name,
  Paper,
  Picture,
  Quiet,
  TextButton,
  Value,
} from '#/assets/kit'
import { PlayerHead } from '#/assets/kit/playerHead'
import { Label, Node, on, prefab, ref } from '@/engine'
import { OwnCard } from '@/features/profile'
import { UserInfoNode } from '@/features/profile/dialog/UserInfoNode'
import { Avatar } from '@/ui/widgets/Avatar'

interface Fact extends Holding {
  /** The caption's text id. */
  text: string
  /**
   * Left out for gender, which draws its own values as children; no value label is made then.
   */
  valueRef?: AnyRef
  /** Kept free for a button on the right. */
  room?: number
}

/** A value below its caption. */
function Fact({ text, valueRef, room = 0, width = 270, children, ...place }: Fact): Node {
  // Caption and value share this width: 270 - 20 - 0 = 250 by default, 190 with a room of 60 and
  // 120 with 130. Without enough room a long value would run under the button.
  const words = { left: 12, width: width - 20 - room, align: 'left' } as const
  return (
    <Inset {...place} width={width} height={58}>
      <Quiet text={text} size={18} {...words} y={14} />
      {valueRef && <Value name="value" ref={valueRef} size={23} {...words} y={-10} />}
      {children}
    </Inset>
  )
}

/**
 * Spread first, so later props win: the rename button replaces right: 3 with 166 and so ends 6
 * before the buff button, which is 160 wide.
 */
const EDIT = { icon: 'pencil', color: 'cream', scale: 0.82, right: 3 } as const

export default prefab(() => {
  // The keys here and in the two groups below are the property names the components receive, so
  // keep their spelling, LabAliance and femalNode included.
  const labels = {
    LabAliance: ref(Label),
    LabLevel: ref(Label),
    LabPower: ref(Label),
    LabServer: ref(Label),
    LabId: ref(Label),
  }
  // Three alternatives in one spot, of which one should show at a time. With the fact 270 wide,
  // the gender picture starts at 135 - 110 - 13 = 12, in line with the text for no gender.
  const nodes = { femalNode: ref(Node), malNode: ref(Node), GenderNone: ref(Node) }
  const card = { PlayerIcon: ref(Avatar), LabName: ref(Label), LabCity: ref(Label), BtnChangeCity: ref(Node) }
  // The card's inner height is 274 - 12 - 12 = 250, and the last row of facts ends at 192 + 58 =
  // 250, so another row needs a taller paper.
  return (
    <Paper name="userInfoNode" top={0} left={0} right={0} height={274}>
      <UserInfoNode {...labels} {...nodes} />
      <OwnCard {...card} />
      <Box name="card" width={548} top={12} bottom={12}>
        <PlayerHead
          name="avatar"
          ref={card.PlayerIcon}
          width={112}
          left={4}
          top={4}
          onClick={on(OwnCard, 'onAvatarClick')}
        >
          <Picture of="camera" size={32} x={38} y={-36} />
        </PlayerHead>
        <Name name="name" ref={card.LabName} size={29} width={190} left={134} top={8} align="left" />
        <IconButton name="rename" {...EDIT} right={166} top={2} onClick={on(OwnCard, 'onRenameClick')} />
        <TextButton
          name="buffs"
          text="102136"
          size="s"
          color="blue"
          width={160}
          right={0}
          top={2}
          onClick={on(UserInfoNode, 'onCityBuffClick')}
        />
        <Fact name="level" text="102214" valueRef={labels.LabLevel} width={124} left={132} top={62} />
        <Fact name="power" text="102291" valueRef={labels.LabPower} width={156} left={262} top={62} />
        <Fact name="server" text="110081" valueRef={labels.LabServer} width={124} right={0} top={62} />
        <Fact name="alliance" text="102725" valueRef={labels.LabAliance} left={0} top={127} />
        <Fact name="province" text="profile_province" valueRef={card.LabCity} room={60} right={0} top={127}>
          <IconButton
            name="changeCity"
            ref={card.BtnChangeCity}
            {...EDIT}
            onClick={on(OwnCard, 'onChangeCityClick')}
          />
        </Fact>
        <Fact name="gender" text="profile_gender" room={60} left={0} top={192}>
          {(['male', 'female'] as const).map(gender => (
            <Box name={gender} ref={gender === 'male' ? nodes.malNode : nodes.femalNode} y={-10}>
              <Picture of={`kit/gender_${gender}`} size={26} x={-110} />
              <Value text={`profile_${gender}`} size={23} width={170} x={-92} align="left" />
            </Box>
          ))}
          <Value ref={nodes.GenderNone} text="system_131844" size={23} left={12} y={-10} align="left" />
          <IconButton name="changeGender" {...EDIT} onClick={on(UserInfoNode, 'onGenderClick')} />
        </Fact>
        <Fact name="id" text="profile_id" valueRef={labels.LabId} room={130} right={0} top={192}>
          <TextButton
            name="copy"
            text="112035"
            size="s"
            color="blue"
            right={4}
            onClick={on(OwnCard, 'onCopyClick')}
          />
        </Fact>
      </Box>
    </Paper>
  )
})
