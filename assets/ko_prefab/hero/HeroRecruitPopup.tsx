/*
 * Builds the recruit page: a row of tabs, a gold display, and a first page with two draw offers
 * and a chest with a progress bar. HeroRecruitPopup handles the tabs, the gold tip and the chest,
 * while each offer carries its own DrawCard that receives the clicks on its buttons. The popup
 * also holds refs to both cards, so it can reach them directly. On the page the blocks are stacked
 * by hand with gaps of 12: an offer of height 328 at 4 ends at 332, the next runs from 344 to 672,
 * and the chest begins at 684.
 */
import {
  Body,
  Box,
  FILL,
  FingerRoom,
  type Holding,
  IconButton,
  Inset,
  Picture,
  type PictureName,
  Tab,
  Tabs,
  TextButton,
  Title,
} from '#/assets/kit'
import { DrawButtons, FreeIn } from '#/assets/kit/hero/draws'
import { Held, Steps } from '#/assets/kit/hero/parts'
import { Landing } from '#/assets/kit/hud/purse'
import { ring } from '#/assets/motion/clips'
import { GameDefine } from '@/core/const'
import { Animation, Button, Label, Node, on, prefab, ref, Toggle } from '@/engine'
import { DrawCard } from '@/features/heroes/recruit/DrawCard'
import { HeroRecruitPopup } from '@/features/heroes/recruit/HeroRecruitPopup'
import { Extract } from '@/features/heroes/rules/freeDraws'
import { StepBar } from '@/features/heroes/widgets/StepBar'
import { KeyButton } from '@/ui/controls'

/**
 * The order fixes both the tab row and the toggles list given to the popup, and the first entry is
 * the one that starts switched on. The name normalNode is also used for the page box inside pages,
 * so the two should be changed together.
 */
const TABS: [name: string, text: string, icon: PictureName][] = [
  ['normalNode', 'hero_UI002', 'ticketHero'],
  ['superNode', 'activityhero_001', 'crown'],
  ['skillLearn', 'skill_lable_010', 'bookWar'],
  ['eliteNode', 'hero_elite', 'medal'],
]

export default prefab(() => {
  // Created from TABS so that tabs[i] belongs to entry i; adding an entry extends this list as
  // well.
  const tabs = TABS.map(() => ref(Toggle))
  // The closed and open chests lie on top of each other: with sizes 100 and 110 their centres are
  // 68 and 69 from the right edge, so changing from one to the other hardly shifts the picture.
  // The open one has a ringing animation.
  const [pages, closed, open, bar] = [ref(Node), ref(Node), ref(Node), ref(StepBar)]
  // The free count label belongs to the popup, not to a DrawCard, although it is drawn on the
  // banner of the normal offer, where it is passed in as a child.
  const [gold, freeCount, normal, advanced] = [ref(Label), ref(Label), ref(DrawCard), ref(DrawCard)]
  return (
    <Box name="HeroRecruitPopup" {...FILL}>
      <HeroRecruitPopup
        tabs={tabs}
        pages={pages}
        goldLabel={gold}
        normal={normal}
        advanced={advanced}
        freeCount={freeCount}
        boxBar={bar}
        closedBox={closed}
        openBox={open}
      />
      <Tabs
        {...FILL}
        tabs={TABS.map(([name, text, icon], i) => (
          <Tab name={name} ref={tabs[i]} text={text} icon={icon} on={i === 0} />
        ))}
        onSelect={on(HeroRecruitPopup, 'onTabClick')}
      >
        <Picture name="gold" of="kit/purse" width={160} top={12} right={18}>
          <Button clickEvents={[on(HeroRecruitPopup, 'ShowGoldTips')]} />
          <FingerRoom width={160} height={44} />
          <Title ref={gold} size={22} width={100} x={12} />
          <Landing kind={GameDefine.ResourceType.Gold} of="gold" x={-70} />
        </Picture>
        <Box name="pages" ref={pages} {...FILL} top={58}>
          <Box name="normalNode" {...FILL}>
            <Offer
              name="normal"
              ref={normal}
              kind={Extract.Normal}
              title="hero_normal_draw"
              ticket="image/item/ticket_green"
              top={4}
            >
              <Title ref={freeCount} size={23} width={300} right={20} top={62} align="right" />
            </Offer>
            <Offer
              name="advanced"
              ref={advanced}
              kind={Extract.Advanced}
              title="hero_UI003"
              ticket="image/item/ticket_blue"
              top={344}
            />
            <Inset name="box" width={546} height={122} top={684}>
              <KeyButton clickEvents={[on(HeroRecruitPopup, 'onBottomRecruitClick')]} />
              <Body
                text="hero_box_note"
                size={20}
                smallest={15}
                width={390}
                height={56}
                left={18}
                top={10}
                align="left"
              />
              <Steps ref={bar} width={390} left={18} bottom={18} />
              <Picture ref={closed} of="chest3" size={100} right={18} />
              <Picture ref={open} of="chestOpen" size={110} right={14}>
                <Animation defaultClip={ring('full')} playOnLoad={true} />
              </Picture>
            </Inset>
          </Box>
        </Box>
      </Tabs>
    </Box>
  )
})

/**
 * Builds one draw offer around a DrawCard, which kind tells which draw it stands for. The name
 * does double duty: it names the node and completes the banner path, so "advanced" loads
 * image/hero/banner_advanced and a new name needs a matching image. Children are placed on the
 * banner, so their offsets count from its edges and not from the whole panel. Width and height are
 * set after the caller's placement and win over it.
 */
function Offer({
  kind,
  title,
  ticket,
  children,
  ...place
}: Holding & { kind: Extract; title: string; ticket: PictureName }): Node {
  // One and ten must keep this order in textRefs, next to the onOne and onTen handlers. The ticket
  // image is used twice, beside the held amount and on the draw buttons, so a single prop keeps
  // them the same.
  const [tickets, one, ten, time] = [ref(Label), ref(Label), ref(Label), ref(Label)]
  // The free mark sits with the draw buttons, while the timer is a separate node with its own
  // label, so the card can hide the countdown without losing the text ref.
  const [free, timer] = [ref(Node), ref(Node)]
  return (
    <Inset {...place} width={546} height={328}>
      <DrawCard
        extractId={kind}
        tickets={tickets}
        oneLabel={one}
        tenLabel={ten}
        freeMark={free}
        timeNode={timer}
        timeLabel={time}
      />
      <Picture of={`image/hero/banner_${place.name}`} top={0}>
        <Title text={title} size={38} width={310} right={20} top={12} align="right" />
        <TextButton
          name="prizes"
          text="hero_UI001"
          size="s"
          color="blue"
          width={150}
          right={82}
          bottom={16}
          onClick={on(DrawCard, 'onRewardClick')}
        />
        <IconButton
          name="chances"
          icon="info"
          color="cream"
          right={16}
          bottom={12}
          onClick={on(DrawCard, 'onProbabilityClick')}
        />
        {children}
      </Picture>
      <Held ref={tickets} icon={ticket} onPaper={true} anchorX={0} x={-254} y={-41} />
      <FreeIn ref={timer} timeRef={time} x={190} y={-41} />
      <DrawButtons
        ticket={ticket}
        textRefs={[one, ten]}
        freeRef={free}
        bottom={12}
        onOne={on(DrawCard, 'onRecruit1Click')}
        onTen={on(DrawCard, 'onRecruit10Click')}
      />
    </Inset>
  )
}
