import { Node, on, type Ref, ref } from '@/engine'
import { RoseListsPanel } from '@/features/eventGames/roses/RoseListsPanel'
import { Box, FILL, Screen, Segment, Segments, Tab, Tabs } from '..'

interface Lists {
  name: string
  title?: string
  /** The subclass of `RoseListsPanel`. */
  panel: (parts: { scopes: Ref<Node>[] }) => unknown
  /** The text ids of the tabs for roses received and given. */
  tabs: [string, string]
  children: unknown
}

/** The root of a panel with the rose event's four lists. Its children stand below the tabs. */
export function RoseLists({ name, title = '102289', panel, tabs, children }: Lists): Node {
  const scopes = [ref(Node), ref(Node)]
  return (
    <Screen name={name} title={title} icon="rose">
      {panel({ scopes })}
      <Tabs
        {...FILL}
        tabs={tabs.map((text, i) => (
          <Tab
            name={`toggle${i + 1}`}
            text={text}
            icon={i ? 'gift' : 'rose'}
            on={i === 0}
            onSelect={on(RoseListsPanel, 'onListTypeClick', String(i))}
          />
        ))}
      >
        {scopes.map((scope, i) => (
          <Segments ref={scope} top={14} active={i === 0}>
            <Segment
              name="ownServer"
              text="activity_rose_8"
              on={true}
              onSelect={on(RoseListsPanel, 'onScopeClick', 'own')}
            />
            <Segment
              name="allServers"
              text="activity_rose_9"
              onSelect={on(RoseListsPanel, 'onScopeClick', 'all')}
            />
          </Segments>
        ))}
        <Box width={554} top={76} bottom={12}>
          {children}
        </Box>
      </Tabs>
    </Screen>
  )
}
