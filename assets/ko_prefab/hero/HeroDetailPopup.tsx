/*
 * Lays out the hero page: a stage with the figure above, and a lower part with five tabs, or a
 * skin shelf in its place. HeroDetailPopup is the centre, as it gets the refs to nearly all parts
 * and takes the clicks on arrows, tabs and most buttons. The level, star, talent, skin and shard
 * parts have components of their own, which it reaches through refs. Some refs are also given to a
 * second part, so that the two can work together directly.
 */
import {
  Body,
  Box,
  FILL,
  IconButton,
  Inset,
  Name,
  Paper,
  Picture,
  type PictureName,
  PlayerLevel,
  Quiet,
  Ribbon,
  SignButton,
  Tab,
  Tabs,
  TextButton,
  Value,
} from '#/assets/kit'
import { LevelTab, SkinShelf, StarTab, TalentTab } from '#/assets/kit/hero/pages'
import { STATS, Steps } from '#/assets/kit/hero/parts'
import { SkillCell } from '#/assets/kit/hero/skills'
import { Stage } from '#/assets/kit/hero/stage'
import { Label, Node, on, prefab, ref, Toggle } from '@/engine'
import { HeroDetailPopup } from '@/features/heroes/detail/HeroDetailPopup'
import { HeroSkinComponent } from '@/features/heroes/detail/HeroSkinComponent'
import { HeroStage } from '@/features/heroes/detail/HeroStage'
import { LevelPage } from '@/features/heroes/detail/LevelPage'
import { ShardBlock, StarPage } from '@/features/heroes/detail/StarPage'
import { SkillSlot } from '@/features/heroes/skills/SkillSlot'
import { HeroTalentDetailComponent } from '@/features/heroes/talents/HeroTalentDetailComponent'
import { Bust } from '@/features/heroes/widgets/Bust'
import { StepBar } from '@/features/heroes/widgets/StepBar'

/**
 * The index in this list ties a tab to its toggle and its page. The pages are placed below by
 * number, from pages[0] for 'propertyTab' to pages[4] for 'talentTab', so a new order here needs
 * new numbers there. The first tab starts switched on.
 */
const TABS: [name: string, text: string, icon: PictureName][] = [
  ['propertyTab', 'hero_UI024', 'power'],
  ['levelTab', 'hero_tab_level', 'up'],
  ['starTab', 'hero_tab_stars', 'shardLegend'],
  ['skillTab', 'hero_tab_skills', 'bookWar'],
  ['talentTab', 'hero_tab_talents', 'crown'],
]
/**
 * Shared by the tabbed part and the skin shelf, which take each other's place; the shelf starts
 * inactive. The stage ends at 510 + 22 = 532 from the bottom, so a change of height moves it
 * along.
 */
const LOWER = { left: 0, right: 0, bottom: 0, height: 510 }
/**
 * Pages start this far below the top of the lower part, which leaves them 510 - 86 = 424 in
 * height.
 */
const TAB_HEIGHT = 86
const SLOTS = [0, 1, 2, 3]

/**
 * The level row, the shard block and the stats lie beside the five pages and not inside one, so
 * several tabs can show them. The level row and the shard block have the same top and height, so
 * one must be hidden while the other shows. The paper with the ribbon covers the tabs but comes
 * before the pages, so the pages are drawn over it.
 */
export default prefab(() => {
  // The stage's node carries both HeroStage and Bust, hence its array of two refs. The bust goes
  // on to the skin shelf, the stage also to the level tab, and the panel to the star tab.
  const [panel, stage, bust, skins] = [
    ref(HeroDetailPopup),
    ref(HeroStage),
    ref(Bust),
    ref(HeroSkinComponent),
  ]
  // Each of these shares a node with an entry of pages, such as levelPage with pages[1]. The popup
  // thus gets the node to show or hide and the component to fill.
  const [levelPage, starPage, talents] = [ref(LevelPage), ref(StarPage), ref(HeroTalentDetailComponent)]
  // Made from the lists, so the refs always match them in number. The stats are placed at (i - 1)
  // * 183, which is centred for three: 2 * 183 + 178 = 544, the full width of their box.
  const [toggles, pages, stats] = [
    TABS.map(() => ref(Toggle)),
    TABS.map(() => ref(Node)),
    STATS.map(() => ref(Label)),
  ]
  // The property page shows the first four without buttons and the skill page the other four with
  // buttons. They are joined into one array of eight, so the slot with index 2 is found at 2 and
  // again at 6.
  const [icons, slots] = [SLOTS.map(() => ref(SkillSlot)), SLOTS.map(() => ref(SkillSlot))]
  // Hiding the lower node takes the tabs, the paper and all pages with it, which makes room for
  // the skin shelf.
  const [lower, skinButton, tabs, notHave] = [ref(Node), ref(Node), ref(Node), ref(Node)]
  const [levelRow, statsNode, details] = [ref(Node), ref(Node), ref(Node)]
  // The shard bar is not passed to the popup but to ShardBlock, which also takes the click on the
  // add sign. The experience bar goes straight to the popup.
  const [level, ownSkill, expBar, shardBar, shards] = [
    ref(Label),
    ref(Label),
    ref(StepBar),
    ref(StepBar),
    ref(ShardBlock),
  ]
  return (
    <Box name="HeroDetailPopup" {...FILL}>
      <HeroDetailPopup
        ref={panel}
        stage={stage}
        lowerNode={lower}
        skins={skins}
        skinBtnNode={skinButton}
        tabsNode={tabs}
        notHaveNode={notHave}
        toggles={toggles}
        pages={pages}
        levelRow={levelRow}
        level={level}
        expBar={expBar}
        shardBlock={shards}
        statsNode={statsNode}
        stats={stats}
        propertyBtnNode={details}
        ownSkillDesc={ownSkill}
        skillSlots={[...icons, ...slots]}
        levelPage={levelPage}
        starPage={starPage}
        talents={talents}
      />
      <Stage ref={[stage, bust]} {...FILL} bottom={LOWER.height + 22}>
        <SignButton
          name="previous"
          sign="back"
          left={10}
          bottom={-6}
          onClick={on(HeroDetailPopup, 'onPreHeroClick')}
        />
        <SignButton sign="next" right={10} bottom={-6} onClick={on(HeroDetailPopup, 'onNextHeroClick')} />
        <IconButton
          name="story"
          icon="book"
          color="cream"
          right={14}
          top={62}
          onClick={on(HeroDetailPopup, 'onHeroIntroClick')}
        />
        <IconButton
          name="skins"
          ref={skinButton}
          icon="cap"
          color="cream"
          right={14}
          top={136}
          onClick={on(HeroDetailPopup, 'onSkinClick')}
        />
      </Stage>
      <SkinShelf ref={skins} bust={bust} {...LOWER} active={false} />
      <Box name="lower" ref={lower} {...LOWER}>
        <Tabs
          ref={tabs}
          {...FILL}
          tabs={TABS.map(([name, text, icon], i) => (
            <Tab name={name} ref={toggles[i]} text={text} icon={icon} on={i === 0} />
          ))}
          onSelect={on(HeroDetailPopup, 'OnTogglePageClick')}
        />
        <Paper ref={notHave} {...FILL}>
          <Ribbon text="hero_UI015" color="violet" width={320} top={22} />
        </Paper>
        <Box name="pages" {...FILL} top={TAB_HEIGHT}>
          <Box name="levelRow" ref={levelRow} top={16} height={48}>
            <PlayerLevel ref={level} x={-242} width={70} />
            <Steps ref={expBar} color="blue" width={476} x={30} />
          </Box>
          <Box name="shardBlock" ref={shards} top={16} height={48}>
            <ShardBlock bar={shardBar} />
            <Steps ref={shardBar} width={470} x={-34} />
            <SignButton
              name="getMore"
              sign="add"
              scale={0.75}
              x={242}
              onClick={on(ShardBlock, 'onGetMoreClick')}
            />
          </Box>
          <Box name="stats" ref={statsNode} top={68} width={544} height={132}>
            <Name text="hero_UI024" width={200} left={60} top={10} align="left" />
            <IconButton
              name="explain"
              icon="help"
              color="cream"
              scale={0.8}
              x={-246}
              y={40}
              onClick={on(HeroDetailPopup, 'onPropertyIntroClick')}
            />
            <TextButton
              name="details"
              ref={details}
              text="hero_details"
              size="s"
              color="blue"
              width={160}
              right={0}
              top={2}
              onClick={on(HeroDetailPopup, 'onPropertyDetailClick')}
            />
            {STATS.map(({ icon, text }, i) => (
              <Picture of="kit/row" width={178} height={76} x={(i - 1) * 183} bottom={0}>
                <Picture of={icon} size={54} left={8} y={3} />
                <Quiet text={text} size={19} width={106} left={66} y={18} align="left" />
                <Value name={`stat${i}`} ref={stats[i]} size={27} width={106} left={66} y={-9} align="left" />
              </Picture>
            ))}
          </Box>
          <Box name="propertyPage" ref={pages[0]} {...FILL}>
            {SLOTS.map(i => (
              <SkillCell ref={icons[i]} index={i} y={-46} />
            ))}
            <Picture of="kit/row_blue" width={544} height={68} bottom={14}>
              <Body ref={ownSkill} smallest={16} width={510} height={50} y={3} />
            </Picture>
          </Box>
          <LevelTab ref={[pages[1]!, levelPage]} stage={stage} />
          <StarTab ref={[pages[2]!, starPage]} panel={panel} />
          <Box name="skillPage" ref={pages[3]} {...FILL}>
            <Inset width={132} height={262} x={-201} y={62}>
              <Name text="heroSkill_005" size={19} smallest={14} width={124} top={8} />
              <Quiet text="heroSkill_006" size={18} width={124} bottom={22} />
            </Inset>
            {SLOTS.map(i => (
              <SkillCell ref={slots[i]} index={i} hasButtons={true} y={98} />
            ))}
            <Quiet text="heroSkill_009" width={530} bottom={100} />
            <TextButton
              name="library"
              text="heroSkill_008"
              icon="book"
              color="blue"
              size="l"
              width={360}
              bottom={12}
              onClick={on(HeroDetailPopup, 'skillBarnClick')}
            />
          </Box>
          <TalentTab ref={[pages[4]!, talents]} />
        </Box>
      </Box>
    </Box>
  )
})
