import { picture } from '@/engine'
import { figure, moves } from '../motion/figures'

/** The enemy of the tutorial, in a talk. */
export default figure(picture('story/baron'), { duihua: moves.talk })
