/*
 * Builds the dialog in which a player picks a server. A strip of tabs sits above two lists in the
 * same place: `servers`, whose rows come from `ServerRow`, and `characters`, which starts hidden
 * and shows character rows with a button to choose one. Clicks on tabs, rows and buttons all go to
 * `ServerListPanel`, which also gets refs to both lists. A legend at the bottom explains the state
 * pictures.
 */
import { Chip, Dialog, Line, List, LongList, Picture, Segment, Snug, TextButton } from '#/assets/kit'
import { CharacterRow } from '#/assets/kit/account'
import { Label, Node, on, prefab, ref, Sprite, ToggleGroup } from '@/engine'
import { ServerItem } from '@/features/account/servers/ServerItem'
import { ServerListPanel } from '@/features/account/servers/ServerListPanel'
import { KeyButton } from '@/ui/controls'
import { EntryList } from '@/ui/lists'

/**
 * Both lists take this one rectangle, so they cover each other exactly and switching between them
 * moves nothing.
 */
const LIST = { width: 520, height: 440, top: 82 }
/** The names of the states 1 to 4. */
const STATES = ['118735', '118736', '118737', '118738']

/**
 * Template row for the `servers` list. `ServerItem` gets the parts of the row, while the click
 * goes to `ServerListPanel`, so the row does not handle its own choice. The name line has its left
 * edge at x = -175 and grows to the right; `countryNode` has its right edge at 232 and grows to
 * the left, so long contents of the two run towards each other.
 */
function ServerRow(): Node {
  // The keys are the prop names of `ServerItem`, because the object is spread into it. Renaming a
  // key means renaming the prop as well.
  const p = {
    ServerName: ref(Label),
    state: ref(Sprite),
    rateMark: ref(Node),
    countryNode: ref(Node),
    flag: ref(Node),
  }
  return (
    <Picture name="server" of="kit/row" width={510} height={92}>
      <ServerItem {...p} />
      <KeyButton clickEvents={[on(ServerListPanel, 'onServerItemClick')]} />
      <Picture name="state" ref={p.state} width={40} height={40} left={22} y={3} />
      <Line name="Layout" anchorX={0} x={-175} y={3}>
        <Snug text="102104" color="name" size={28} />
        <Snug name="ServerName" ref={p.ServerName} color="name" size={28} />
      </Line>
      <Line name="countryNode" ref={p.countryNode} anchorX={1} x={232} y={3} />
      <Picture name="flag" ref={p.flag} width={53} height={36} active={false} />
      <Chip name="rateMark" ref={p.rateMark} text="118734" x={46} y={3} />
    </Picture>
  )
}

export default prefab(() => {
  // Spread into `ServerListPanel`, so the keys must match its props. `ToggleContainer` is the
  // content node of the tab strip, and `ToggleItem` is a single segment that starts inactive and
  // stands outside the strip.
  const p = {
    ToggleContainer: ref(Node),
    ToggleItem: ref(Node),
    servers: ref(EntryList),
    characters: ref(EntryList),
  }
  // In the legend the picture number is the index plus one: index 0 pairs `image/server/1` with
  // text 118735, index 3 pairs `image/server/4` with 118738. The order of `STATES` therefore
  // carries meaning.
  return (
    <Dialog name="ServerListPanel" title="102102" icon="globe" width={590} height={670}>
      <ServerListPanel {...p} />
      <Picture of="kit/groove" width={520} height={50} top={20}>
        <List
          name="tabs"
          contentRef={p.ToggleContainer}
          across={true}
          width={510}
          height={50}
          gap={0}
          ends={0}
        >
          <ToggleGroup checkEvents={[on(ServerListPanel, 'onToggleClick')]} />
        </List>
      </Picture>
      <Segment ref={p.ToggleItem} width={170} active={false} />
      <LongList name="servers" ref={p.servers} {...LIST} empty="server_none" emptyIcon="globe">
        <ServerRow />
      </LongList>
      <LongList name="characters" ref={p.characters} {...LIST} active={false}>
        <CharacterRow width={510} room={170}>
          <TextButton
            name="choose"
            text="102109"
            size="s"
            width={146}
            right={16}
            y={3}
            onClick={on(ServerListPanel, 'onUserServerItemClick')}
          />
        </CharacterRow>
      </LongList>
      <Line name="legend" gap={5} height={30} bottom={22}>
        {STATES.map((text, i) => [
          <Picture of={`image/server/${i + 1}`} size={24} />,
          <Snug text={text} color="plain" size={19} width={100} />,
        ])}
      </Line>
    </Dialog>
  )
})
