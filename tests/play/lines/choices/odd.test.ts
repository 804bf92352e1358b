/*
 * Covers the panels at odd places of the list: 1, 3, 5.
 */
import { choicesTest } from './choicesTest'

choicesTest(1)
