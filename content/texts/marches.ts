/*
 * Words for the moments when a march or a city move is refused, or an army has to turn round. None
 * of the entries has a placeholder, so they can be shown without arguments.
 */
import { texts } from './texts'

/**
 * `march_no_target` and `march_target_gone` start alike but are not interchangeable: the second
 * also says that the army is returning, so it suits only a march already under way.
 */
export default texts({
  // What the server refuses or tells
  world_tile_taken: [
    '这里已经被占了',
    '這裡已經被占了',
    'This place is taken',
    'この場所はふさがっています',
    'Это место занято',
  ],
  march_no_target: [
    '目标已经不在了',
    '目標已經不在了',
    'The target is gone',
    '目標はもういません',
    'Цели уже нет',
  ],
  march_target_gone: [
    '目标已经不在了，队伍返回',
    '目標已經不在了，隊伍返回',
    'The target is gone. Your army turns back.',
    '目標がいないため引き返します',
    'Цели уже нет. Отряд возвращается.',
  ],
  march_over: [
    '队伍已经在回家了',
    '隊伍已經在回家了',
    'That army is already heading home',
    'その隊はすでに帰還しています',
    'Этот отряд уже идёт домой',
  ],
  '101151': [
    '队伍都回来后才能迁城',
    '隊伍都回來後才能遷城',
    'Call your armies home before you move',
    '移転の前に隊を呼び戻そう',
    'Перед переездом верни все отряды',
  ],
  '100593': [
    '现在不能加速',
    '現在不能加速',
    'This army isn’t on the road',
    '今は加速できません',
    'Отряд сейчас не в пути',
  ],
})
