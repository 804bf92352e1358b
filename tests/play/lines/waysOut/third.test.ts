/*
 * Tries the panels whose index in builtPanels leaves two after division by three.
 */
import { waysOutTest } from './waysOutTest'

waysOutTest(2)
