/*
 * Builds one card of the science tree, with its picture, name, level, lock and red point, and a
 * connecting line at its lower edge. ScienceItemNew gets the refs and fills them, and a click on
 * the card goes to its OnItemClick. The two lines are siblings of the card, so they do not depend
 * on the card's own node being active.
 */
import { Body, Box, Picture, RedPoint, Title } from '#/assets/kit'
import { Preview } from '#/assets/kit/hud/Preview'
import { Label, Node, on, prefab, ref, Sprite } from '@/engine'
import { ScienceItemNew } from '@/features/science/tree/ScienceItemNew'
import { ButtonPlaySound } from '@/ui/base'
import { KeyButton } from '@/ui/controls'

/**
 * Both colours share this place, so showing one in place of the other moves nothing. Turned by 90
 * degrees, the width of 40 becomes the height: centred at -82, the line runs from -62 to -102.
 */
const LINE = { width: 40, y: -82, angle: 90, active: false }

export default prefab(() => {
  const [base, blue, black, lock, point] = [ref(Node), ref(Node), ref(Node), ref(Node), ref(Node)]
  const [name, level, icon] = [ref(Label), ref(Label), ref(Sprite)]
  return (
    <Box name="ScienceItemNew" width={130} height={162}>
      <ScienceItemNew
        BaseNode={base}
        LabName={name}
        LabLevel={level}
        Icon={icon}
        LineBlue={blue}
        LineBlack={black}
        LockNode={lock}
        RedPoint={point}
      />
      <Picture ref={blue} of="kit/fill_blue_s" {...LINE} />
      <Picture ref={black} of="kit/bar_s" {...LINE} />
      <Picture name="ItemBtn" ref={base} of="kit/row" width={124} height={150} y={4}>
        <KeyButton clickEvents={[on(ScienceItemNew, 'OnItemClick')]} />
        <ButtonPlaySound />
        <Preview ref={icon} size={80} y={28} />
        <Title ref={level} size={21} width={80} right={9} y={-4} align="right" />
        <Body ref={name} size={17} smallest={13} width={112} height={44} y={-41} />
        <Picture name="lock" ref={lock} of="lock" size={38} left={6} top={6} />
        <RedPoint ref={point} top={-4} right={-4} />
      </Picture>
    </Box>
  )
})
