/*
 * Draws a talent in two shapes, and the count of dice. Both shapes give the same four references
 * to a `TalentView`, so code that holds one can fill either shape without knowing which it is.
 */
import { Label, type Node, ProgressBar, ref, Sprite } from '@/engine'
import { RerollPurse } from '@/features/heroes/talents/RerollPurse'
import { TalentView } from '@/features/heroes/talents/TalentView'
import { Body, Box, type Holding, Line, Name, Picture, Progress, Snug, Value } from '..'

/** A talent as a narrow column, 170 high. `ref(TalentView)` refers to it. */
export function TalentColumn({ width = 128, ...place }: Holding): Node {
  // `width` sizes the texts and the bar but is not passed to the box. At 120, as on the talent
  // page, the title has size 18 and the bar is 104 wide; above 150 the title grows to 23.
  const [icon, title, bar, bonus] = [ref(Sprite), ref(Label), ref(ProgressBar), ref(Label)]
  return (
    <Box name="talent" {...place}>
      <TalentView icon={icon} title={title} bar={bar} bonus={bonus} />
      <Picture ref={icon} width={84} height={84} y={46} />
      <Body
        ref={title}
        color="name"
        size={width > 150 ? 23 : 18}
        smallest={14}
        width={width}
        height={42}
        y={-16}
      />
      <Progress ref={bar} size="s" onPaper={true} width={width - 16} y={-46} />
      <Value ref={bonus} color="good" size={24} width={width} y={-72} />
    </Box>
  )
}

/** A talent as a row, 330 wide. `ref(TalentView)` refers to it. */
export function TalentLine({ children, ...place }: Holding): Node {
  // The parts have fixed places here, so a `width` in `place` changes the box alone.
  const [icon, title, bar, bonus] = [ref(Sprite), ref(Label), ref(ProgressBar), ref(Label)]
  return (
    <Box name="talent" {...place}>
      <TalentView icon={icon} title={title} bar={bar} bonus={bonus} />
      <Picture ref={icon} width={80} height={80} x={-150} />
      <Name ref={title} size={24} width={290} x={-100} y={19} align="left" />
      <Progress ref={bar} size="m" onPaper={true} width={180} x={-10} y={-17} />
      <Value ref={bonus} color="good" size={24} width={104} x={88} y={-17} align="left" />
      {children}
    </Box>
  )
}

/** The re-roll dice that the player holds. */
export function Rerolls(place: Holding): Node {
  // `RerollPurse` gets this label to write in; the line itself knows no number.
  const label = ref(Label)
  return (
    <Line name="rerolls" height={44} {...place}>
      <RerollPurse label={label} />
      <Picture of="dice" size={44} />
      <Snug ref={label} size={27} width={120} />
    </Line>
  )
}
