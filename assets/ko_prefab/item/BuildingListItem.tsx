/*
 * Builds one card of the building list. The card has an open and a locked version, both drawn by
 * the same front. The open one can also show two backs, one about research and one about the
 * building. BuildingListItem holds the versions and the card's button, a BuildingFace on each
 * front holds its labels, and BuildingCardBacks handles the corner buttons, the backs and the
 * research bubble.
 */
import { Body, Box, IconButton, Line, Name, Picture, Snug, TextButton, Title } from '#/assets/kit'
import { Preview } from '#/assets/kit/hud'
import { pulse } from '#/assets/motion/clips'
import { Animation, Label, Node, on, prefab, type Ref, ref, Sprite } from '@/engine'
import { BuildingCardBacks } from '@/features/home/buildingList/BuildingCardBacks'
import { BuildingFace } from '@/features/home/buildingList/BuildingFace'
import { BuildingListItem } from '@/features/home/buildingList/BuildingListItem'
import { KeyButton } from '@/ui/controls'

/**
 * Fronts, backs and the nodes around them all take this size, so turning the card never shifts its
 * outline.
 */
const CARD = { width: 136, height: 196 }
/**
 * 136 - 14 = 122, which leaves 7 free on each side of centred text.
 */
const TEXT = CARD.width - 14
/** Over the foot of the picture, above the name: the house that research brings is what the player looks for. */
const READY = { width: 134, height: 42, y: -6 }
/** Flips the card from its corner, clear of the picture. */
const CORNER = { scale: 0.66, top: -6, right: -6 }

/**
 * What a back needs from its caller. The children go inside the picture and the rest is spread
 * onto it, so the ref reaches the very node that starts inactive and has to be switched on.
 */
interface Side {
  name: string
  ref: Ref<Node>
  children: unknown
}

/** A back of the card. */
const Back = ({ children, ...side }: Side) => (
  <Picture {...side} {...CARD} of="kit/row_blue" active={false}>
    {children}
  </Picture>
)

/** The building with its name, and on a plate below what it costs. */
function Front({ face, locked, front, children }: FrontLook) {
  // Made anew for each front, so the open and the locked version have separate labels, and each
  // BuildingFace reaches only its own.
  const [icon, level, name, price, have] = [ref(Sprite), ref(Label), ref(Label), ref(Label), ref(Label)]
  // The price and the owned count share one place at the foot, and owned starts inactive. Showing
  // one means hiding the other.
  const [costs, owned] = [ref(Node), ref(Node)]
  // A locked front differs in looks only: a read plate, the icon at opacity 130 of 255, a lock in
  // place of the coin, and smaller text (19 against 26) in a slightly wider field.
  return (
    <Picture name="front" ref={front} {...CARD} of={locked ? 'kit/row_read' : 'kit/row'}>
      <BuildingFace
        ref={face}
        icon={icon}
        level={level}
        labelName={name}
        LabContent={price}
        price={costs}
        owned={owned}
        haveLabel={have}
      />
      <Picture of="kit/paper_inset" width={CARD.width - 12} height={104} top={6} />
      <Box name="iconNode" y={38} opacity={locked ? 130 : 255}>
        <Preview ref={icon} size={104} />
      </Box>
      <Title ref={level} size={19} width={60} left={12} top={10} align="left" />
      <Body ref={name} color="name" size={19} smallest={14} width={TEXT} height={40} y={-39} />
      <Line ref={costs} name="price" gap={4} y={-76} height={40}>
        <Picture of={locked ? 'lock' : 'coin'} size={34} />
        <Snug ref={price} size={locked ? 19 : 26} width={locked ? 90 : 84} />
      </Line>
      <Line ref={owned} name="owned" gap={6} y={-76} height={40} active={false}>
        <Snug text="102750" size={20} width={76} />
        <Snug ref={have} size={26} width={44} />
      </Line>
      {children}
    </Picture>
  )
}

interface FrontLook {
  face: Ref<BuildingFace>
  /**
   * Left out for the locked version, whose front never turns to a back.
   */
  front?: Ref<Node>
  locked?: boolean
  /**
   * Drawn last, over the rest of the front; the open version puts its corner buttons here.
   */
  children?: unknown
}

export default prefab(() => {
  // The backs component is itself a ref, because BuildingListItem needs it as well as the nodes it
  // controls.
  const [openFace, lockFace, backs] = [ref(BuildingFace), ref(BuildingFace), ref(BuildingCardBacks)]
  // All is the node around both versions and the bubble. It is also the face of the card's button,
  // so the button works on the whole card, whichever version shows.
  const [open, locked, all, front] = [ref(Node), ref(Node), ref(Node), ref(Node)]
  // Research and info are corner buttons in the same place, so only one of them can be seen at a
  // time. Science and about are the backs those two handlers belong to.
  const [research, info, ready, science, about] = [ref(Node), ref(Node), ref(Node), ref(Node), ref(Node)]
  // These labels belong to the backs: before and after stand on either side of the research arrow,
  // name and purpose on the info back. The name on the front is a different label.
  const [before, after, name, purpose] = [ref(Label), ref(Label), ref(Label), ref(Label)]
  // Unlike the buttons on the backs, this one gets no click events here; it is handed to
  // BuildingListItem instead.
  const button = ref(KeyButton)
  // Where a node hangs decides what hides with it. The backs lie inside the open version and
  // vanish with it. The research bubble hangs beside both versions and comes last, so it lies
  // above them and has to be switched by itself.
  return (
    <Box name="BuildingListItem" {...CARD}>
      <BuildingListItem
        openNode={open}
        lockNode={locked}
        openFace={openFace}
        lockFace={lockFace}
        backs={backs}
        bg2={all}
        button={button}
      />
      <BuildingCardBacks
        ref={backs}
        front={front}
        ScienceMark={research}
        BtnInfo={info}
        ScienceLevelUpBubble={ready}
        ScienceNode={science}
        labBefore={before}
        labAfter={after}
        InfoNode={about}
        infoName={name}
        infoContent={purpose}
      />
      <KeyButton ref={button} face={all} />
      <Box ref={all} name="bg2" {...CARD}>
        <Box ref={open} name="openNode" {...CARD}>
          <Front face={openFace} front={front}>
            <IconButton
              ref={research}
              name="ScienceMark"
              icon="flask"
              {...CORNER}
              onClick={on(BuildingCardBacks, 'OnScienceInfoClick')}
            />
            <IconButton
              ref={info}
              name="BtnInfo"
              icon="info"
              {...CORNER}
              onClick={on(BuildingCardBacks, 'onBuildingInfoClick')}
            />
          </Front>
          <Back name="back" ref={science}>
            <KeyButton clickEvents={[on(BuildingCardBacks, 'ScienceNodeBackClick')]} pressedScale={1} />
            <Title text="102555" size={24} width={TEXT} y={76} />
            <Line gap={4} y={42}>
              <Snug ref={before} size={21} width={56} />
              <Picture of="next" size={24} />
              <Snug ref={after} size={21} width={56} />
            </Line>
            <Body text="102751" size={17} smallest={14} width={TEXT} height={64} y={-6} />
            <TextButton
              text="102185"
              size="s"
              width={CARD.width - 16}
              y={-66}
              onClick={on(BuildingCardBacks, 'OnScienceLevelUpClick')}
            />
          </Back>
          <Back name="infoBack" ref={about}>
            <KeyButton clickEvents={[on(BuildingCardBacks, 'InfoNodeBackClick')]} pressedScale={1} />
            <Name ref={name} size={20} smallest={16} width={TEXT} y={74} />
            <Body ref={purpose} size={18} smallest={14} width={TEXT} height={130} y={-16} />
          </Back>
        </Box>
        <Box ref={locked} name="lockNode" {...CARD} active={false}>
          <Front face={lockFace} locked={true} />
        </Box>
        <Box ref={ready} name="ScienceLevelUpBubble" active={false} {...READY}>
          <Animation defaultClip={pulse('ready')} playOnLoad={true} />
          <KeyButton clickEvents={[on(BuildingCardBacks, 'OnScienceBubbleClick')]} />
          <Picture of="kit/toast_green" width={122} height={26} />
          <Title text="102749" size={16} width={108} y={1} />
        </Box>
      </Box>
    </Box>
  )
})
