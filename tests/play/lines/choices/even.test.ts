/*
 * Covers the panels at even places of the list: 0, 2, 4.
 */
import { choicesTest } from './choicesTest'

choicesTest(0)
