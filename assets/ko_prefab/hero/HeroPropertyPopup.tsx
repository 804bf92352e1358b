/*
 * Builds a dialog with a hero's name, level, stars, a row for each stat with its value and bonus,
 * and the skill with its list of effects. HeroPropertyPopup receives the labels as two lists in
 * STATS order and writes into them. The effects column starts empty, and the row for it is
 * supplied separately as an inactive node.
 */
import {
  Box,
  Column,
  Dialog,
  Line,
  Name,
  Picture,
  Quiet,
  Row,
  Snug,
  Stars,
  TextButton,
  Value,
} from '#/assets/kit'
import { STATS } from '#/assets/kit/hero/parts'
import { Label, Node, on, prefab, ref, Sprite } from '@/engine'
import { HeroPropertyPopup } from '@/features/heroes/detail/HeroPropertyPopup'
import { Tally } from '@/ui/controls'

/**
 * Captions for the bonus side of the rows, matched to STATS by index. A stat added there needs a
 * fourth caption here, or its row gets undefined as text.
 */
const BONUSES = ['hero_UI060', 'hero_UI061', 'science_name328000']

export default prefab(() => {
  // This icon is the sprite of the skill. Inside the STATS loop the name is shadowed by the stat's
  // own picture name, so the rows do not touch this ref.
  const [name, level, skill, stars, icon] = [ref(Label), ref(Label), ref(Label), ref(Tally), ref(Sprite)]
  // One label for each stat in both lists, so stats[i] and bonuses[i] lie in the same row.
  const [stats, bonuses] = [STATS.map(() => ref(Label)), STATS.map(() => ref(Label))]
  // The effect row stays outside the column, so it is not counted as an entry there. Its two
  // labels have no refs; the names effect and value are the way to find them.
  const [effects, effect] = [ref(Node), ref(Node)]
  return (
    <Dialog name="HeroPropertyPopup" title="hero_UI024" fit={true} gap={10}>
      <HeroPropertyPopup
        heroName={name}
        level={level}
        stars={stars}
        stats={stats}
        bonuses={bonuses}
        skillIcon={icon}
        skillName={skill}
        effects={effects}
        effectItem={effect}
      />
      <Line height={40} gap={14}>
        <Snug ref={name} size={30} width={380} color="name" outline={0} />
        <Snug ref={level} size={26} width={110} color="plain" outline={0} />
      </Line>
      <Stars ref={stars} width={34} height={40} />
      {STATS.map(({ icon, text }, i) => (
        <Row picture={icon} width={500}>
          <Quiet text={text} width={160} left={96} y={20} align="left" />
          <Value ref={stats[i]} size={28} width={160} left={96} y={-10} align="left" />
          <Quiet text={BONUSES[i]} width={210} right={20} y={20} align="right" />
          <Value ref={bonuses[i]} size={28} color="good" right={20} y={-10} align="right" />
        </Row>
      ))}
      <Box width={500} height={76}>
        <Picture ref={icon} width={70} height={70} left={12} />
        <Name ref={skill} width={390} left={96} align="left" />
      </Box>
      <Column ref={effects} width={500} gap={0} />
      <Box ref={effect} width={500} height={44} active={false}>
        <Value name="effect" size={22} width={320} x={-236} align="left" />
        <Value name="value" color="good" width={140} x={230} align="right" />
      </Box>
      <TextButton text="102252" onClick={on(HeroPropertyPopup, 'close')} />
    </Dialog>
  )
})
