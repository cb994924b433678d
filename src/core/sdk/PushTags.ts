/** A change to the tags by which the push service chooses whom to notify: what is asked, and what is answered. */
export interface PushTags {
  tags: string[]
  /** 0 add, 1 delete, 2 set. */
  type: number
}
