/** The pages of the settings, and the operations of the push service. */
export enum OptionsPage {
  Info = 0,
  Setting = 1,
  Notify = 2,
}

export enum EditionStatus {
  NotEdit = 'notEdit',
  Edit = 'edit',
}

/** What happens to the device's tags. */
export enum OptionsOpType {
  add = 0,
  del = 1,
  set = 2,
}
