import { Banner, BELOW, Page, TargetPlate, WIDTH } from '#/assets/kit/activities'
import { Below, RulesKey } from '#/assets/kit/events/parts'
import { Body, Box, Checkbox, Chip, CloseButton, Column, Dialog, FILL, IconButton, Inset, Line, List, LongList, Name, Picture, PlayerLevel, PriceButton, Quiet, RedPoint, Ribbon, Row, SignButton, Snug, TextButton, Title, Value, Veil } from '#/assets/kit'
import { Animation, AnimationClip, backOut, Button, Label, Node, on, ParticleSystem, prefab, type Ref, ref, Sprite, Toggle } from '@/engine'
import { ActivityBanner } from '@/features/activities'
import { EntryList } from '@/ui/lists'
import { PropItem } from '@/ui/items'
import { BaseUI } from '@/ui'
import { Thing } from '#/assets/kit/things'
import Cell from '#/assets/ko_prefab/item/PropItem'
import { Avatar } from '@/ui/widgets/Avatar'
import { PlayerHead } from '#/assets/kit/playerHead'
/** The numbers of the rules' texts that are headings; the others are sentences. */
const HEADINGS = [1, 3, 7, 10]

export default prefab(() => (
  <Dialog name="ActivityWarhammerDetail" title="warhammer_rules" height={800}>
    <BaseUI />
    <List width={510} top={20} bottom={16} gap={8}>
      {Array.from({ length: 12 }, (_, i) => {
        const text = `warhammer_guide_${String(i + 1).padStart(3, '0')}`
        return HEADINGS.includes(i + 1) ? <Ribbon text={text} color="blue" width={340} /> : <Body text={text} width={490} align="left" anchorX={0.5} />
      })}
    </List>
  </Dialog>
))
