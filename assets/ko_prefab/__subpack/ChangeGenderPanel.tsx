/*
 * Lays out the gender choice: two heads with a check mark, then the price or a note that the
 * change is free, then a confirming button. A press on a head sends its gender to
 * ChangeGenderPanel, and the button calls onSureClick there.
 */
import { type AnyRef, Box, FILL, Head, Line, Picture, Selected, Snug, TextButton } from '#/assets/kit'
import { TPlayerGender } from '@/core/const/profile'
import { Label, Node, on, PriceTag, prefab, ref } from '@/engine'
import { ChangeGenderPanel } from '@/features/profile/edits/ChangeGenderPanel'
import { KeyButton } from '@/ui/controls'

/**
 * The ref goes to the check mark and not to the head, so malNode and femalNode switch the
 * selection while the heads stay visible. The gender travels as event data in the form of a
 * string, so SelGender receives text, not a number.
 */
function Choice({ gender, mark }: { gender: TPlayerGender; mark: AnyRef }): Node {
  const isMale = gender === TPlayerGender.Male
  return (
    <Head
      name={isMale ? 'mal' : 'femal'}
      of={isMale ? 'headpic/boy' : 'headpic/girl'}
      width={128}
      x={isMale ? -96 : 96}
      top={22}
      onClick={on(ChangeGenderPanel, 'SelGender', String(gender))}
    >
      <Selected ref={mark} scale={0.95}>
        <Picture of="check" size={44} x={38} y={36} />
      </Selected>
      <Picture of={isMale ? 'kit/gender_male' : 'kit/gender_female'} size={34} x={38} y={-36} />
    </Head>
  )
}

export default prefab(() => {
  // GoldIcon is the whole price line, coin and amount together. It shares y -36 with freenLabel,
  // so just one of the two may be on at a time. The price tag points at sureBtn, which ties the
  // amount to that button.
  const parts = {
    LabGold: ref(Label),
    femalNode: ref(Node),
    malNode: ref(Node),
    GoldIcon: ref(Node),
    freenLabel: ref(Node),
    sureBtn: ref(KeyButton),
  }
  return (
    <Box name="ChangeGenderPanel" {...FILL}>
      <ChangeGenderPanel {...parts} />
      <Choice gender={TPlayerGender.Male} mark={parts.malNode} />
      <Choice gender={TPlayerGender.Female} mark={parts.femalNode} />
      <Line name="cost" ref={parts.GoldIcon} y={-36}>
        <Picture of="gold" size={40} />
        <Snug ref={parts.LabGold} color="name" size={27}>
          <PriceTag of={parts.sureBtn} />
        </Snug>
      </Line>
      <Snug ref={parts.freenLabel} text="profile_gender_free" color="good" size={23} width={440} y={-36} />
      <TextButton
        name="sure"
        ref={parts.sureBtn}
        text="102321"
        bottom={18}
        onClick={on(ChangeGenderPanel, 'onSureClick')}
      />
    </Box>
  )
})
