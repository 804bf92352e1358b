/*
 * Builds the battle report mail: a scrolling list inside the common mail frame, with paging, four
 * buttons and a waiting sign. NMailBattlePanel gets refs to all of these, while the frame takes
 * the panel itself as a property. The pager and title refs go to both, so the panel works on the
 * very parts that the frame draws.
 */
import { List, WaitSign } from '#/assets/kit'
import { ABOVE_PAGER, Delete, Keep, MailFrame, pagerRefs, Replay, Share } from '#/assets/kit/mail/frame'
import { Label, Node, on, prefab, ref, ScrollView } from '@/engine'
import { NMailBattlePanel } from '@/features/mail/report/NMailBattlePanel'

export default prefab(() => {
  const [pager, title, scroll, content, waiting] = [
    pagerRefs(),
    ref(Label),
    ref(ScrollView),
    ref(Node),
    ref(Node),
  ]
  // These keys are property names of NMailBattlePanel, since the object is spread into it;
  // renaming one here cuts its button off from the panel. Of the four buttons, two get their click
  // handler here.
  const keys = { replayNode: ref(Node), favBtn: ref(Node), shareNode: ref(Node), delNode: ref(Node) }
  const panel = (
    <NMailBattlePanel
      {...pager}
      {...keys}
      title={title}
      scrollview={scroll}
      content={content}
      waiting={waiting}
    />
  )
  const buttons = [
    <Replay ref={keys.replayNode} onClick={on(NMailBattlePanel, 'onReplayClick')} />,
    <Keep ref={keys.favBtn} />,
    <Share ref={keys.shareNode} onClick={on(NMailBattlePanel, 'ChatShareClick')} />,
    <Delete ref={keys.delNode} />,
  ]
  return (
    <MailFrame
      name="PrefabNBattleMail"
      title="102296"
      titleRef={title}
      icon="scroll"
      panel={panel}
      pager={pager}
      buttons={buttons}
    >
      <List name="report" ref={scroll} contentRef={content} {...ABOVE_PAGER} gap={8} />
      <WaitSign ref={waiting} />
    </MailFrame>
  )
})
