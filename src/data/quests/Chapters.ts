/*
 * Holds the chapter entries as TaskInfoData records in one list. A full list replaces the records,
 * while an amendment writes into those already there, so references to them stay valid.
 */
import type { ChapterEntry } from '#/protocol/quests'
import { eachEntry, type LoginSteps, recordsOf, sameId } from '../store'
import { TaskInfoData } from './TaskInfoData'

const CHAPTER = 0

/** The chapter that the player is in, and its tasks. */
export class Chapters {
  ChapterTaskList: TaskInfoData[] = []

  updateChapterList(list: ChapterEntry[]): void {
    this.ChapterTaskList = recordsOf(list, 'chapters', data => {
      const task = new TaskInfoData()
      task.initByData(data)
      return task
    })
  }

  /** Amends the tasks that are known. */
  updataChapterTasks(list?: ChapterEntry[] | null): void {
    // An entry whose chapter is not in the list is skipped. `initByData` assigns over the record,
    // so fields that the entry leaves out keep their values.
    eachEntry(list, 'chapters', data =>
      this.ChapterTaskList.find(({ chapter }) => sameId(chapter, data.chapter))?.initByData(data),
    )
  }

  clearChapterTask(): void {
    this.ChapterTaskList = []
  }

  getChapterData(): TaskInfoData | undefined {
    return this.ChapterTaskList.find(({ type }) => type === CHAPTER)
  }

  static readonly login: LoginSteps = {
    // A login without chapters leaves the list as it was.
    chapters: (user, list) => list && user.updateChapterList(list),
  }
}
