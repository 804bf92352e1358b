/*
 * Builds the form in which an alliance's badge, name, tag, join type, level limit and province are
 * set. It holds no values itself: it lays out captioned rows, gathers references to their controls
 * and hands these to `AllianceForm`. Taps on the rows go back to that component by method name,
 * while the submit button calls the handler that the caller passes in. Name and tag each get their
 * own `CheckedBox`, which `AllianceForm` reaches through a reference.
 */
import { LONGEST_NAME, LONGEST_TAG } from '@/data/alliance/nameRules'
import { EditBox, Label, Node, on, type Ref, ref, Sprite, Toggle } from '@/engine'
import { AllianceForm } from '@/features/alliance/form/AllianceForm'
import { CheckedBox } from '@/features/alliance/form/CheckedBox'
import {
  Box,
  Column,
  FILL,
  type Handler,
  type Holding,
  IconButton,
  Input,
  Inset,
  Name,
  Picture,
  PriceButton,
  Stepper,
  Switch,
  TextButton,
  Value,
} from '..'
import { AllianceBadge } from '../allianceBadge'

/**
 * The caption gets 528 - 316 - 36 = 176 from 18 on, so it ends at 194. The controls begin at 528 -
 * 10 - 316 = 202, which leaves 8 between them.
 */
const WIDTH = 528
/** The controls stand in this much room on the right. */
const CONTROL = 316

/** One line of the form: a caption, and on its right the children. */
export const Field = ({ caption, height = 76, children, ...place }: Holding & { caption: string }): Node => (
  <Inset {...place} width={WIDTH} height={height}>
    <Name text={caption} size={23} width={WIDTH - CONTROL - 36} left={18} align="left" />
    <Box right={10} width={CONTROL} height={height}>
      {children}
    </Box>
  </Inset>
)

/**
 * An edit box with two marks on its right for `CheckedBox` to switch. The input takes 316 - 44 =
 * 272, which leaves room for a mark of 38.
 */
function Checked({
  kind,
  hint,
  ref: checked,
}: {
  /**
   * Tells `CheckedBox` what it handles, picks the length limit and begins the node names, such as
   * `tagBox` and `tagCanUse`.
   */
  kind: 'name' | 'tag'
  hint: string
  ref: Ref<CheckedBox>
}): Node {
  // Both marks lie on the same spot and start hidden, so an untouched box shows neither.
  const [box, good, bad] = [ref(EditBox), ref(Node), ref(Node)]
  return (
    <Box ref={checked} {...FILL}>
      <CheckedBox box={box} canUse={good} cantUse={bad} kind={kind} />
      <Input
        name={`${kind}Box`}
        ref={box}
        hint={hint}
        most={kind === 'name' ? LONGEST_NAME : LONGEST_TAG}
        width={CONTROL - 44}
        left={0}
        onChange={on(CheckedBox, 'onTextChange')}
      />
      <Picture name={`${kind}CanUse`} ref={good} of="check" size={38} right={0} active={false} />
      <Picture name={`${kind}CantUse`} ref={bad} of="cross" size={38} right={0} active={false} />
    </Box>
  )
}

interface Form extends Holding {
  /** Text ids. */
  provinceCaption: string
  noLimit: string
  chooserTitle: string
  submit: string
  onSubmit: Handler
}

/** An alliance's badge, name, tag and conditions, and the button that pays. The children are more `Field`s. */
export function DetailsForm({
  provinceCaption,
  noLimit,
  chooserTitle,
  submit,
  onSubmit,
  ...rest
}: Form): Node {
  // The children are split off because they belong in the column, after the fixed fields, and not
  // among the props of the outer box.
  const { children, ...place } = rest
  // The keys must match the properties of `AllianceForm`, since the whole object is spread onto
  // it.
  const parts = {
    nameBox: ref(CheckedBox),
    tagBox: ref(CheckedBox),
    icon: ref(Sprite),
    countryLabel: ref(Label),
    levelLimitLabel: ref(Label),
    joinTypeSwitch: ref(Toggle),
    joinTypeText: ref(Label),
    goldLabel: ref(Label),
  }
  // The caller's place comes after `FILL` and so wins over it. The fixed fields take 112 + 5 * 76
  // + 5 * 8 = 532 below the top 18, and a further `Field` of default height adds 84.
  return (
    <Box name="form" {...FILL} {...place}>
      <AllianceForm {...parts} noLimitText={noLimit} chooserTitle={chooserTitle} />
      <Column anchorY={1} top={18} gap={8}>
        <Field caption="102583" height={112}>
          <AllianceBadge ref={parts.icon} size={100} left={10} />
          <TextButton
            name="chooseBadge"
            text="102109"
            color="blue"
            width={180}
            right={0}
            onClick={on(AllianceForm, 'onSelectIconBtnClick')}
          />
        </Field>
        <Field caption="102578">
          <Checked kind="name" hint="102586" ref={parts.nameBox} />
        </Field>
        <Field caption="102579">
          <Checked kind="tag" hint="102587" ref={parts.tagBox} />
        </Field>
        <Field caption="102582">
          <Value ref={parts.joinTypeText} size={23} width={CONTROL - 110} left={8} align="left" />
          <Switch
            name="joinType"
            ref={parts.joinTypeSwitch}
            right={0}
            onChange={on(AllianceForm, 'onJoinTypeBtnClick')}
          />
        </Field>
        <Field caption="102581">
          <Stepper
            ref={parts.levelLimitLabel}
            width={CONTROL}
            onMinus={on(AllianceForm, 'onLevelLeftBtnClick')}
            onPlus={on(AllianceForm, 'onLevelRightBtnClick')}
          />
        </Field>
        <Field caption={provinceCaption}>
          <Value ref={parts.countryLabel} size={23} width={CONTROL - 76} left={8} align="left" />
          <IconButton
            name="chooseProvince"
            icon="globe"
            right={0}
            onClick={on(AllianceForm, 'onSelectAreaBtnClick')}
          />
        </Field>
        {children}
      </Column>
      <PriceButton
        name="submit"
        text={submit}
        icon="gold"
        priceRef={parts.goldLabel}
        width={300}
        bottom={20}
        onClick={onSubmit}
      />
    </Box>
  )
}
