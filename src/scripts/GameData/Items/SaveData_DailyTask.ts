import { BaseData } from './BaseData';

/** The tasks of the day. */
export class SaveData_DailyTask extends BaseData {}
