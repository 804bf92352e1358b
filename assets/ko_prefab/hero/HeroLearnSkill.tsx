/*
 * Builds the skill book page: the selected book on top with its compose and decompose buttons, two
 * tabs over a shelf list, and the sources and learn buttons at the bottom. HeroLearnSkill gets
 * refs to the parts it updates and receives the clicks. The vertical bands are tuned to each
 * other: the top paper ends at 222 and the tabs begin at 232, while the buttons reach 4 + 78 = 82
 * from the bottom and the tabs stop at 92.
 */
import { Body, Box, FILL, Line, Paper, Tab, Tabs, TextButton } from '#/assets/kit'
import { ShelfList } from '#/assets/kit/hero/shelves'
import { BookPlate } from '#/assets/kit/hero/skills'
import { Button, Node, on, prefab, ref, Toggle } from '@/engine'
import { HeroLearnSkill } from '@/features/heroes/skills/HeroLearnSkill'
import { SkillBookView } from '@/features/heroes/skills/SkillBookView'
import { Shelves } from '@/features/heroes/widgets/Shelves'

export default prefab(() => {
  // Learn is held as a Button, which gives access to the button's own state, while takeApart is
  // held as a plain node to be handled as a whole.
  const [shelves, top, learn, takeApart] = [ref(Shelves), ref(SkillBookView), ref(Button), ref(Node)]
  // This text shares the tab area with the shelf list and is not inactive at the start, so the two
  // would overlap unless one of them is hidden.
  const nothing = ref(Node)
  // The order matters: index 0 is the war tab, which starts switched on, and index 1 is support.
  // The component receives the same list, so both places must keep this order.
  const toggles = [ref(Toggle), ref(Toggle)]
  return (
    <Box name="HeroLearnSkill" {...FILL}>
      <HeroLearnSkill
        toggles={toggles}
        shelves={shelves}
        top={top}
        learnBtn={learn}
        breakBtnNode={takeApart}
        nothingNode={nothing}
      />
      <Paper top={0} left={0} right={0} height={222}>
        <BookPlate ref={top} width={546} top={16} />
        <Line bottom={14} height={62} gap={12}>
          <TextButton
            name="compose"
            text="hero_compose"
            color="blue"
            width={250}
            onClick={on(HeroLearnSkill, 'synthesisClick')}
          />
          <TextButton
            name="decompose"
            ref={takeApart}
            text="heroSkill_011"
            color="red"
            width={250}
            onClick={on(HeroLearnSkill, 'breakClick')}
          />
        </Line>
      </Paper>
      <Tabs
        {...FILL}
        top={232}
        bottom={92}
        tabs={[
          <Tab name="war" ref={toggles[0]} text="heroSkill_012" icon="missile" on={true} />,
          <Tab name="support" ref={toggles[1]} text="heroSkill_013" icon="pickaxe" />,
        ]}
        onSelect={on(HeroLearnSkill, 'OnTogglePageClick')}
      >
        <ShelfList ref={shelves} top={12} bottom={8} />
        <Body ref={nothing} text="hero_no_books" color="quiet" size={25} width={440} height={70} />
      </Tabs>
      <Line bottom={4} height={78} gap={12}>
        <TextButton
          name="sources"
          text="skill_lable_009"
          color="blue"
          size="l"
          width={276}
          onClick={on(HeroLearnSkill, 'studyClick')}
        />
        <TextButton
          name="learn"
          ref={learn}
          text="heroSkill_017"
          size="l"
          width={276}
          onClick={on(HeroLearnSkill, 'learnClick')}
        />
      </Line>
    </Box>
  )
})
