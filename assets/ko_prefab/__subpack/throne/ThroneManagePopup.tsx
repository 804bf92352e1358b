/*
 * Lays out the dialog for managing the throne: a name row, the notice strip, a list of buffs and a
 * foot with two buttons. Clicks go to two components. ThroneManagePopup takes those on the name
 * row and the foot, while KingsNotice takes those on the strip and its sheet. The notice ref ties
 * them together: it is created with the dialog, handed to ThroneManagePopup and set on the strip
 * that holds KingsNotice.
 */
import {
  Body,
  Box,
  Dialog,
  IconButton,
  Input,
  Inset,
  Line,
  LongList,
  Name,
  Paper,
  Picture,
  Quiet,
  SignButton,
  TextButton,
  Value,
} from '#/assets/kit'
import { BuffCell } from '#/assets/kit/throne/BuffCell'
import { KINGDOM_NOTICE_LENGTH } from '@/core/const/world'
import { BlockInput, EditBox, Label, Node, on, prefab, type Ref, ref } from '@/engine'
import { KingsNotice } from '@/features/throne/kingdom/KingsNotice'
import { ThroneManagePopup } from '@/features/throne/kingdom/ThroneManagePopup'
import { EntryList } from '@/ui/lists'

/**
 * Shared by the gold row, the strip, the heading and the foot, so that their edges line up. The
 * unfolded sheet is 12 wider.
 */
const WIDTH = 520

/** The strip, with the sheet that unfolds over the buffs. */
function Notice({ notice }: { notice: Ref<KingsNotice> }): Node {
  // The short label is on the strip, the whole one on the sheet. The whole text and the input both
  // sit at y 42 in nearly the same area, so they are meant to be seen one at a time; nothing here
  // hides either, and KingsNotice holds both refs.
  const [short, whole, input] = [ref(Label), ref(Label), ref(EditBox)]
  // The sheet starts inactive. The edit button and the discard/proclaim pair share y -176, so they
  // too are alternatives. The sheet's top edge is at -272 + 456 / 2 = -44, just under the strip's
  // lower edge at -40; a change to either height needs a new y.
  const [sheet, edit, choice] = [ref(Node), ref(Node), ref(Node)]
  return (
    <Inset ref={notice} name="notice" top={146} width={WIDTH} height={80}>
      <KingsNotice
        noticeText1={short}
        noticeNode2={sheet}
        noticeText2={whole}
        noticeEditBtn={edit}
        noticeEditBox={input}
        confirmNoticeNode={choice}
      />
      <Picture of="horn" size={56} left={12} />
      <Name text="kingdom_028" size={21} width={360} left={78} y={15} align="left" />
      <Quiet ref={short} width={366} left={78} y={-14} align="left" />
      <SignButton
        name="showNotice"
        sign="unfold"
        right={10}
        onClick={on(KingsNotice, 'onShowNoticeBtnClick')}
      />
      <Paper ref={sheet} name="noticeNode2" width={WIDTH + 12} height={456} y={-272} active={false}>
        <BlockInput />
        <Body ref={whole} size={24} width={470} height={320} y={42} />
        <Input
          ref={input}
          name="noticeEditBox"
          lines={true}
          most={KINGDOM_NOTICE_LENGTH}
          width={490}
          height={330}
          y={42}
        />
        <TextButton
          ref={edit}
          name="noticeEditBtn"
          text="kingdom_write"
          icon="pencil"
          color="blue"
          width={260}
          y={-176}
          onClick={on(KingsNotice, 'onEditNoticeBtnClick')}
        />
        <Line ref={choice} y={-176} gap={16}>
          <TextButton
            name="cancelNotice"
            text="kingdom_discard"
            color="blue"
            onClick={on(KingsNotice, 'onCancelEditNoticeClick')}
          />
          <TextButton
            name="confirmNotice"
            text="kingdom_proclaim"
            onClick={on(KingsNotice, 'onConfirmEditNoticeClick')}
          />
        </Line>
      </Paper>
    </Inset>
  )
}

export default prefab(() => {
  const [name, draws, rename, gifts] = [ref(Label), ref(Label), ref(Node), ref(Node)]
  // This ref is filled inside Notice, which stands last among the dialog's children, after the
  // list that its sheet covers. Keep it behind the list if you reorder them.
  const [notice, list] = [ref(KingsNotice), ref(EntryList)]
  return (
    <Dialog name="ThroneManagePopup" title="kingdom_016" icon="crown" color="violet" width={596} height={940}>
      <ThroneManagePopup
        LabThroneName={name}
        nameEditBtn={rename}
        notice={notice}
        list={list}
        todayRecruitCnt={draws}
        BtnGift={gifts}
      />
      <Picture of="kit/row_gold" top={18} width={WIDTH} height={120}>
        <Picture of="image/throne/throne" size={108} left={12} y={4} />
        <Name ref={name} size={33} width={230} left={128} y={3} align="left" />
        <Line anchorX={1} x={WIDTH / 2 - 16} y={3} gap={16}>
          <IconButton
            ref={rename}
            name="nameEditBtn"
            icon="pencil"
            onClick={on(ThroneManagePopup, 'onEditNameBtnClick')}
          />
          <IconButton
            ref={gifts}
            name="BtnGift"
            icon="gift"
            onClick={on(ThroneManagePopup, 'onKingAwardBtnClick')}
          />
        </Line>
      </Picture>
      <Name text="kingdom_029" top={236} width={WIDTH} />
      <LongList ref={list} width={530} top={272} bottom={170} gap={8}>
        <BuffCell forSale={true} />
      </LongList>
      <Inset bottom={18} width={WIDTH} height={144}>
        <Value text="kingdom_031" size={23} width={250} left={18} y={42} align="left" />
        <Quiet ref={draws} width={220} right={18} y={42} align="right" />
        <Box y={-24}>
          <TextButton
            name="allBuffs"
            text="kingdom_072"
            color="blue"
            width={236}
            x={-124}
            onClick={on(ThroneManagePopup, 'onBuffListBtnClick')}
          />
          <TextButton
            name="draw"
            text="kingdom_032"
            icon="dice"
            width={236}
            x={124}
            onClick={on(ThroneManagePopup, 'onBuffRecruitClick')}
          />
        </Box>
      </Inset>
      <Notice notice={notice} />
    </Dialog>
  )
})
