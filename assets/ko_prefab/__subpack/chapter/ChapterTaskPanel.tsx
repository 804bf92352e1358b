/*
 * Builds the chapter dialog: picture, name and description on top, then the chapter reward with
 * its claim button, then the task list. The component fills all of it through refs, including the
 * dialog's own title. Each list row is an instance of the ChapterTaskItem prefab.
 */
import { Body, Dialog, Inset, Line, LongList, Name, Picture, Quiet, TextButton } from '#/assets/kit'
import PropItem from '#/assets/ko_prefab/item/PropItem'
import { Button, instantiate, Label, Node, on, prefab, ref, Sprite } from '@/engine'
import { ChapterTaskPanel } from '@/features/quests/chapters/ChapterTaskPanel'
import { EntryList } from '@/ui/lists'
import ChapterTaskItem from './ChapterTaskItem'

export default prefab(() => {
  const [title, name, text, progress] = [ref(Label), ref(Label), ref(Label), ref(Label)]
  // The claim ref is typed as Button and not as Node, so the component receives the button itself.
  const [icon, rewards, claim, list] = [ref(Sprite), ref(Node), ref(Button), ref(EntryList)]
  // Vertical positions are fixed by hand: the inset ends at 138 + 100 = 238, the heading starts at
  // 246 and the list at 282, so a taller inset means moving both. Closing goes through
  // onCloseClick of the panel. Rows are 534 wide and fit the list width of 542.
  return (
    <Dialog
      name="ChapterTaskPanel"
      titleRef={title}
      width={600}
      height={950}
      onClose={on(ChapterTaskPanel, 'onCloseClick')}
    >
      <ChapterTaskPanel
        titleLabel={title}
        chapterLabel={name}
        descLabel={text}
        progressLabel={progress}
        icon={icon}
        rewardNode={rewards}
        rewardCell={PropItem}
        claimBtn={claim}
        list={list}
      />
      <Picture ref={icon} width={116} height={116} left={20} top={16} />
      <Name ref={name} size={31} left={148} top={22} width={396} align="left" />
      <Body ref={text} size={22} left={148} top={64} width={396} height={60} align="left" />
      <Inset top={138} width={534} height={100}>
        <Line ref={rewards} x={-90} gap={10} scale={0.74} />
        <TextButton
          name="claimChapter"
          ref={claim}
          text="chapter_task004"
          width={164}
          right={12}
          onClick={on(ChapterTaskPanel, 'recivedReward')}
        />
      </Inset>
      <Name text="chapter_task003" size={24} left={22} top={246} width={280} align="left" />
      <Quiet ref={progress} right={22} top={250} width={220} align="right" />
      <LongList ref={list} width={542} top={282} bottom={12} gap={8} empty="quests_none" emptyIcon="tasks">
        {instantiate(ChapterTaskItem)}
      </LongList>
    </Dialog>
  )
})
