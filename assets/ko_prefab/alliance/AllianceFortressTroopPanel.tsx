/*
 * Lays out the dialog for an alliance fortress and its troops. Refs are created first, then each
 * is given twice: to the panel component as a prop, and to the visible element that fills it. The
 * component can therefore write the title, picture, owner, build value and troop counts without
 * searching for nodes by name. Taps travel the other way, from the two buttons to methods of the
 * component that are named by string.
 */
import { Body, Dialog, Inset, Name, Progress, Quiet, TextButton } from '#/assets/kit'
import { FortressOnLawn } from '#/assets/kit/fortress'
import { Fact } from '#/assets/kit/tilePopup'
import { Label, Node, on, ProgressBar, prefab, ref, Sprite } from '@/engine'
import { AllianceFortressTroopPanel } from '@/features/territory/building/AllianceFortressTroopPanel'

export default prefab(() => {
  // The bar and value refs belong to one Progress element, the bar through ref and its text
  // through textRef, while the component receives them as two separate props.
  const [title, picture, owner, bar, value] = [
    ref(Label),
    ref(Sprite),
    ref(Label),
    ref(ProgressBar),
    ref(Label),
  ]
  // Destroy and add are refs to whole nodes because the component gets the buttons to show or
  // hide, not their texts. Both are built with active={false}, so neither is visible until it is
  // activated from outside this layout.
  const [marches, units, destroy, add] = [ref(Label), ref(Label), ref(Node), ref(Node)]
  return (
    <Dialog name="AllianceFortressTroopPanel" titleRef={title} icon="flag" height={700}>
      <AllianceFortressTroopPanel
        titleLabel={title}
        buildSpr={picture}
        allianceLabel={owner}
        buildValueLabel={value}
        buildValueBar={bar}
        marchLabel={marches}
        armyLabel={units}
        destroyBtn={destroy}
        addBtn={add}
      />
      <FortressOnLawn pictureRef={picture} x={-132} top={200} scale={0.8} />
      <Name name="owner" ref={owner} size={26} width={240} height={64} left={276} top={44} align="left" />
      <Inset width={244} height={150} left={272} top={122}>
        <Fact text="territory_armies" valueRef={marches} x={-102} y={34} width={204} />
        <Fact text="alliance_120549" valueRef={units} x={-102} y={-34} width={204} />
      </Inset>
      <Quiet text="alliance_120546" size={22} width={480} top={300} />
      <Progress name="buildValue" ref={bar} textRef={value} onPaper={true} width={480} top={334} />
      <Body text="alliance_120558" smallest={17} width={480} height={124} top={382} />
      <TextButton
        name="remove"
        ref={destroy}
        active={false}
        text="territory_remove"
        color="red"
        size="l"
        width={200}
        left={22}
        bottom={22}
        onClick={on(AllianceFortressTroopPanel, 'onClickDestroyBtn')}
      />
      <TextButton
        name="send"
        ref={add}
        active={false}
        text="territory_send"
        size="l"
        width={284}
        right={22}
        bottom={22}
        onClick={on(AllianceFortressTroopPanel, 'onClickAddBtn')}
      />
    </Dialog>
  )
})
