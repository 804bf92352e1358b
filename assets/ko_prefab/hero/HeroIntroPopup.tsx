/*
 * Builds one dialog with two alternative bodies, a story with a skill description and a table
 * explaining the stats. Both columns are handed to HeroIntroPopup as nodes, next to the labels it
 * fills.
 */
import { Body, Column, Dialog, Name, Row, TextButton } from '#/assets/kit'
import { STATS } from '#/assets/kit/hero/parts'
import { Label, Node, on, prefab, ref } from '@/engine'
import { HeroIntroPopup } from '@/features/heroes/detail/HeroIntroPopup'

/**
 * Matched to STATS by position: entry 0 explains the first stat. Reordering or extending STATS
 * needs the same change here, or a row shows the wrong text or none.
 */
const MEANINGS = ['hero_UI053', 'hero_UI054', 'hero_UI055']

export default prefab(() => {
  const [title, story, skill, storyNode, statsNode] = [
    ref(Label),
    ref(Label),
    ref(Label),
    ref(Node),
    ref(Node),
  ]
  return (
    <Dialog name="HeroIntroPopup" titleRef={title} fit={true}>
      <HeroIntroPopup
        title={title}
        storyNode={storyNode}
        statsNode={statsNode}
        story={story}
        skillDesc={skill}
      />
      <Column ref={storyNode} width={500} gap={14}>
        <Name text="hero_UI033" size={28} />
        <Body ref={story} size={24} />
        <Name text="hero_UI034" size={28} />
        <Body ref={skill} size={24} />
      </Column>
      <Column ref={statsNode} width={510}>
        {STATS.map(({ icon, text }, i) => (
          <Row picture={icon} title={text} text={MEANINGS[i]} width={510} room={12} />
        ))}
      </Column>
      <TextButton text="102252" onClick={on(HeroIntroPopup, 'close')} />
    </Dialog>
  )
})
