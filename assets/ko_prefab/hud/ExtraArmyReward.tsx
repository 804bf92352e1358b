/*
 * Shows a gift button with a time on it, both handed to a general timing component. Only the time
 * key ties that component to the extra army reward, so another key would make it follow another
 * timer.
 */
import { Column, Title } from '#/assets/kit'
import { Feature } from '#/assets/kit/hud'
import { GameDefine } from '@/core/const'
import { Label, Node, on, prefab, ref } from '@/engine'
import { AutoTimingItem } from '@/ui/widgets/AutoTimingItem'

export default prefab(() => {
  const [button, time] = [ref(Node), ref(Label)]
  return (
    <Column gap={0} width={84}>
      <AutoTimingItem
        BaseNode={button}
        LabTime={time}
        TimeKey={GameDefine.LocalDataKey.ExtraArmyRewardTime}
      />
      <Feature name="gift" ref={button} icon="gift" onClick={on(AutoTimingItem, 'OnAutoTimingBtnClick')}>
        <Title ref={time} size={20} width={88} y={-32} />
      </Feature>
    </Column>
  )
})
