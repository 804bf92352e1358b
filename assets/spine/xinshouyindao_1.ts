/*
 * Exports what adviser makes for story/tillyInRed, with no settings of its own.
 */
import { adviser } from '../motion/figures'

export default adviser('story/tillyInRed')
