/** A chapter, or one of its tasks, with everything that the server says of it. */
export class TaskInfoData {
  /** The chapter's number, or the task's row in the table "task". */
  chapter = 0
  /** 0 the chapter itself, 1 one of its tasks. */
  type = 0
  num = 0
  /** 0 in progress, 1 its reward waits, 2 taken. */
  state = 0

  initByData(data: object): void {
    Object.assign(this, data)
  }
}
