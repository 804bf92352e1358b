/*
 * Lays out a dialog holding a scrolling list and four hidden templates, then hands the list's
 * content node and the templates to the panel component. The templates stand beside the list, not
 * in it.
 */
import { Body, Dialog, List, Picture, Ribbon } from '#/assets/kit'
import { Node, prefab, ref } from '@/engine'
import { IntroductingPanel } from '@/features/activities/banners/IntroductingPanel'

export default prefab(() => {
  const content = ref(Node)
  // Position is meaning here: 0 is the ribbon, 1 the wide text, 2 the text with a star, 3 the
  // small quiet text.
  const templates = [1, 2, 3, 4].map(() => ref(Node))
  const paragraph = { name: 'text', size: 23, align: 'left', anchorX: 0.5, active: false } as const
  return (
    <Dialog name="IntroductingPanel" title="deploy_007" height={820}>
      <IntroductingPanel content={content} ItemList={templates} />
      <List contentRef={content} width={516} top={24} bottom={14} gap={14} />
      <Ribbon ref={templates[0]} color="blue" width={400} active={false} />
      <Body ref={templates[1]} {...paragraph} width={480} />
      <Body ref={templates[2]} {...paragraph} width={420}>
        <Picture of="kit/star" size={26} left={-32} top={2} />
      </Body>
      <Body ref={templates[3]} {...paragraph} width={420} size={20} color="quiet" />
    </Dialog>
  )
})
