/*
 * Starts a game and lists a button for each sample, which opens its panel over the list. The
 * address chooses the language, the player and a sample to open at once. The prefab lays out the
 * layers and hands them to PanelTable by ref, while Opener turns clicks into calls of the samples.
 * The module awaits the catalogue at its top level, so whoever imports it gets the prefab only
 * after the game has started.
 */
import { Box, CloseButton, FILL, Ground, List, TextButton, TitlePlate, Toast } from '#/assets/kit'
import { NewsBar } from '#/assets/kit/notices'
import PropItem from '#/assets/ko_prefab/item/PropItem'
import type { Language } from '#/content/texts'
import { goTo } from '#/tests/gallery/scenes'
import { FWSAssertCaches } from '@/display/assets'
import {
  Component,
  installAssets,
  Node,
  on,
  prefab,
  type Ref,
  ref,
  setTimer,
  type TouchEvent,
} from '@/engine'
import { fetchCatalogue } from '@/engine/device/browser'
import { CommonTips } from '@/ui/messages/CommonTips'
import { PanelTable } from './PanelTable'
import { samples } from './samples'
import { startGame } from './startGame'

// /?gallery=panels&language=ru&player=rich&open=Reward
const wishes = new URLSearchParams(location.search)
// The pictures and the item prefab are registered before the game starts, so that nothing it
// builds asks for them too early.
installAssets({ pictures: await fetchCatalogue() })
FWSAssertCaches.PrefabCaches.set('ko_prefab/item/PropItem', PropItem)
startGame((wishes.get('language') ?? 'en') as Language, wishes.get('player') ?? 'finished')

/** The opening story's pictures stand under the main screen. */
const UNDER_STORY = -200

/**
 * Its methods are named as strings in the click handlers below, so rename both together.
 */
class Opener extends Component {
  override start(): void {
    const wish = wishes.get('open')
    // The timer lets the start of this tree finish before a panel is put into it. The wish must be
    // a key of samples, as nothing replaces an unknown one.
    if (wish) setTimer(() => samples[wish]!())
  }

  open(_event: TouchEvent, name: string): void {
    samples[name]!()
  }

  leave(): void {
    void goTo('index')
  }
}

export default prefab(() => {
  const layers = Array.from({ length: 6 }, () => ref(Node))
  // The order counts: the boxes below are made from the same array, one for each ref.
  const [ui, battle, pop, fly, tips, top] = layers as [
    Ref<Node>,
    Ref<Node>,
    Ref<Node>,
    Ref<Node>,
    Ref<Node>,
    Ref<Node>,
  ]
  // Several props of PanelTable share a node here: an inactive empty box serves as both masks and
  // the waiting sign, and one toast box takes both kinds of tips.
  const [nothing, toast, item, news] = [ref(Node), ref(Node), ref(Node), ref(Node)]
  return (
    <Box {...FILL} name="Canvas">
      <Opener />
      <PanelTable
        uiLayer={ui}
        battleLayer={battle}
        popLayer={pop}
        flyLayer={fly}
        tipsLayer={tips}
        topLayer={top}
        maskNode={nothing}
        tipsNode={toast}
        scrollTipsNode={toast}
        waiteNode={nothing}
        waitMask={nothing}
        noticeNode={news}
      />
      <Box {...FILL} zIndex={UNDER_STORY}>
        <Ground />
        <List top={130} bottom={0} width={600} grid={true} gap={12}>
          {Object.keys(samples).map(name => (
            <TextButton text={name} name={name} width={290} color="blue" onClick={on(Opener, 'open', name)} />
          ))}
        </List>
        <TitlePlate title="Panels" top={22} width={420} />
        <CloseButton top={28} right={12} onClick={on(Opener, 'leave')} />
      </Box>
      {layers.map(layer => (
        <Box {...FILL} ref={layer} />
      ))}
      <NewsBar ref={news} />
      <Box ref={nothing} active={false} />
      <Box ref={toast} active={false} y={120} width={640}>
        <CommonTips item={item} />
        <Toast ref={item} active={false} />
      </Box>
    </Box>
  )
})
