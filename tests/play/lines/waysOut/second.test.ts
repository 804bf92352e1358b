/*
 * Tries the panels whose index in builtPanels leaves one after division by three.
 */
import { waysOutTest } from './waysOutTest'

waysOutTest(1)
