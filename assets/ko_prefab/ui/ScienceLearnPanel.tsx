/*
 * Shows one science and what it takes to learn it. The summary at the top has its own component;
 * below it, the costs and the missing prerequisite share one area, and three main buttons share
 * one place at the bottom. ScienceLearnPanel receives refs to all of these and to the summary, so
 * it can choose what is visible. The nodes overlap unless the ones not needed are hidden.
 */
import { Body, Box, Dialog, Inset, Line, Name, Picture, PriceButton, TextButton, Title } from '#/assets/kit'
import { Preview } from '#/assets/kit/hud/Preview'
import { Need } from '#/assets/kit/need'
import { Thing } from '#/assets/kit/things'
import { Button, Label, Node, on, prefab, type Ref, ref, Sprite } from '@/engine'
import { ScienceLearnPanel } from '@/features/science/learn/ScienceLearnPanel'
import { ScienceSummary } from '@/features/science/learn/ScienceSummary'
import { PropItem } from '@/ui/items'
import { NeedBar } from '@/ui/items/NeedBar'

/**
 * The summary runs from 20 to 310, so this area begins 6 units below it. The cost and prerequisite
 * insets both use it.
 */
const AREA = { width: 500, height: 232, top: 316 }
/**
 * In a row 500 wide the button starts at 500 - 14 - 118 = 368, 10 units after the need bar, which
 * ends at 108 + 250 = 358.
 */
const GET = { text: '102189', color: 'blue', size: 's', width: 118, right: 14 } as const
const MAIN = { size: 'l', width: 320, bottom: 22 } as const

export default prefab(() => {
  // Unlike the other main buttons, research is a ref to the Button itself and not to its node, so
  // the panel can work with the button's own state.
  const [summary, item, preIcon, research] = [ref(ScienceSummary), ref(PropItem), ref(Sprite), ref(Button)]
  const [cost, itemRow, lacking, now] = [ref(Node), ref(Node), ref(Node), ref(Node)]
  const [moreCoins, moreItems, getCoins] = [ref(Node), ref(Node), ref(Node)]
  const [coins, items, levels] = [ref(NeedBar), ref(NeedBar), ref(NeedBar)]
  const [preName, preLevel, gold] = [ref(Label), ref(Label), ref(Label)]
  // Each handler serves two buttons. Learning and researching at once for gold both call
  // OnLearnClick, and the small coin button in the cost row does the same as the large one at the
  // bottom.
  const [learn, fetchCoins] = [
    on(ScienceLearnPanel, 'OnLearnClick'),
    on(ScienceLearnPanel, 'getCoinBtnClick'),
  ]
  return (
    <Dialog name="ScienceLearnPanel" title="102184" icon="flask" height={746}>
      <ScienceLearnPanel
        summary={summary}
        NeedNomalNode={cost}
        LabCoin={coins}
        getCoinButton={moreCoins}
        ItemNode={itemRow}
        ItemIcon={item}
        LabItem={items}
        getItemButton={moreItems}
        NeedPreconditionNode={lacking}
        preNameLabel={preName}
        preLevelLabel={preLevel}
        preIcon={preIcon}
        preLab={levels}
        BtnResearch={research}
        BtnResearchNow={now}
        LabGold={gold}
        BtnGetCoin={getCoins}
      />
      <Summary ref={summary} />
      <Inset name="cost" ref={cost} {...AREA}>
        <Name text="102183" top={10} />
        <Box name="coins" width={500} height={80} y={26}>
          <Picture of="coins" size={66} left={24} />
          <Need ref={coins} width={250} left={108} />
          <TextButton name="getCoin" ref={moreCoins} {...GET} onClick={fetchCoins} />
        </Box>
        <Box name="items" ref={itemRow} width={500} height={80} y={-60}>
          <Thing ref={item} width={78} left={18} />
          <Need ref={items} width={250} left={108} />
          <TextButton
            name="getItem"
            ref={moreItems}
            {...GET}
            onClick={on(ScienceLearnPanel, 'getItemBtnClick')}
          />
        </Box>
      </Inset>
      <Inset name="prerequisite" ref={lacking} {...AREA}>
        <Name text="science_condi_001" top={10} width={460} />
        <Preview ref={preIcon} size={110} x={-180} y={-4} />
        <Title ref={preLevel} size={24} width={110} x={-180} y={-76} />
        <Body ref={preName} size={22} width={340} height={56} x={64} y={34} />
        <Need ref={levels} width={300} x={64} y={-16} />
        <TextButton
          name="BtnPrecondition"
          text="102555"
          color="blue"
          x={64}
          y={-72}
          onClick={on(ScienceLearnPanel, 'onPreconditionLearnClick')}
        />
      </Inset>
      <TextButton name="BtnLearn" ref={research} text="102185" {...MAIN} onClick={learn} />
      <PriceButton
        name="BtnResearchNow"
        ref={now}
        text="102187"
        icon="gold"
        priceRef={gold}
        {...MAIN}
        onClick={learn}
      />
      <TextButton
        name="BtnGetCoin"
        ref={getCoins}
        text="102186"
        color="blue"
        {...MAIN}
        onClick={fetchCoins}
      />
    </Dialog>
  )
})

/**
 * The ref property is renamed to summary, because under its own name it would hide the imported
 * ref function that the body calls. The normal view shows the level before and after; the special
 * view, inactive at first, shows one icon with three lines.
 */
function Summary({ ref: summary }: { ref: Ref<ScienceSummary> }): Node {
  // The arrow lies inside the "before" box along with the old level, so hiding that box removes
  // both and leaves only the new level.
  const [normal, special, before] = [ref(Node), ref(Node), ref(Node)]
  const [title, words, levelBefore, levelAfter, level] = [
    ref(Label),
    ref(Label),
    ref(Label),
    ref(Label),
    ref(Label),
  ]
  const [iconBefore, iconAfter, icon] = [ref(Sprite), ref(Sprite), ref(Sprite)]
  // The lines are set 60 apart at y = 50, -10 and -70, and each is 58 high, so a fourth would need
  // a new layout.
  const lines = [ref(Label), ref(Label), ref(Label)]
  return (
    <Box name="summary" ref={summary} width={500} height={290} top={20}>
      <ScienceSummary
        LabTitle={title}
        ScienceNormalNode={normal}
        LabDesc={words}
        PreLevelNode={before}
        LabLevelBefore={levelBefore}
        IconBefore={iconBefore}
        LabLevelAfter={levelAfter}
        IconAfter={iconAfter}
        ScienceSpecialNode={special}
        specialIcon={icon}
        specialLevel={level}
        specialLines={lines}
      />
      <Name ref={title} size={31} width={480} top={0} />
      <Box name="normal" ref={normal}>
        <Line gap={0} y={8}>
          <Box name="before" ref={before} width={250} height={170}>
            <Stage icon={iconBefore} level={levelBefore} x={-40} />
            <Picture of="kit/next" size={48} x={85} />
          </Box>
          <Stage icon={iconAfter} level={levelAfter} />
        </Line>
        <Body ref={words} size={23} width={480} height={56} y={-114} />
      </Box>
      <Box name="special" ref={special} active={false}>
        <Stage icon={icon} level={level} x={-165} y={-10} />
        {lines.map((line, i) => (
          <Body ref={line} width={310} height={58} x={-60} y={50 - 60 * i} align="left" />
        ))}
      </Box>
    </Box>
  )
}

/**
 * Draws a framed icon with its level beneath it. As a const it exists only once the module has
 * loaded, so Summary must not run before then.
 */
const Stage = ({
  icon,
  level,
  ...place
}: {
  icon: Ref<Sprite>
  level: Ref<Label>
  /**
   * The position is optional because the "after" stage leaves its placing to the Line around it.
   */
  x?: number
  y?: number
}): Node => (
  <Inset {...place} width={170} height={170}>
    <Preview ref={icon} size={126} y={12} />
    <Title ref={level} size={27} width={150} y={-62} />
  </Inset>
)
