/*
 * Builds the dialog for one official: a banner with the face, a column for buffs, a text on rights
 * and a line of buttons. The column starts empty, and ThroneOfficialInfoPopup gets it together
 * with the prefab for a buff line. The dialog sets fit instead of a height, since the number of
 * lines isn't known here.
 */
import { Body, Column, Dialog, IconButton, Inset, Line, TextButton, Value } from '#/assets/kit'
import { OfficialBanner } from '#/assets/kit/throne/officials'
import { Label, Node, on, prefab, ref } from '@/engine'
import { OfficialFace } from '@/features/throne/officials/OfficialFace'
import { ThroneOfficialInfoPopup } from '@/features/throne/officials/ThroneOfficialInfoPopup'

const WIDTH = 500

/**
 * The two labels have no refs, so their names are the handle for filling them; keep buffName and
 * buffValue as they are. They meet without overlap: the name runs from 20 to 380, the value from
 * 500 - 20 - 100 = 380 to 480.
 */
const line = prefab(() => (
  <Inset width={WIDTH} height={58}>
    <Value name="buffName" size={23} width={360} left={20} align="left" />
    <Value name="buffValue" color="name" width={100} right={20} align="right" />
  </Inset>
))

export default prefab(() => {
  const [face, caption] = [ref(OfficialFace), ref(Label)]
  // The appoint button fills two refs at once, its node through appoint and its label through
  // caption, so its text can change along with its visibility.
  const [buffs, rights, appoint, card] = [ref(Node), ref(Node), ref(Node), ref(Node)]
  return (
    <Dialog name="ThroneOfficialInfoPopup" title="kingdom_020" color="violet" fit={true}>
      <ThroneOfficialInfoPopup
        face={face}
        buffs={buffs}
        linePrefab={line}
        rightsNode={rights}
        BtnAppoint={appoint}
        LabOfficialFunction={caption}
        BtnInfo={card}
      />
      <OfficialBanner face={face} width={WIDTH} />
      <Column ref={buffs} name="buffs" />
      <Body ref={rights} text="kingdom_082" width={WIDTH - 20} />
      <Line height={66} gap={12}>
        <IconButton icon="help" color="cream" onClick={on(ThroneOfficialInfoPopup, 'onInfoClick')} />
        <TextButton
          ref={card}
          name="BtnInfo"
          text="102413"
          color="blue"
          onClick={on(ThroneOfficialInfoPopup, 'onPlayerInfoBtnClick')}
        />
        <TextButton
          ref={[appoint, caption]}
          name="BtnAppoint"
          text="kingdom_021"
          onClick={on(ThroneOfficialInfoPopup, 'onAppointBtnClick')}
        />
      </Line>
    </Dialog>
  )
})
