import { BaseData } from './BaseData';

/** The eggs of the day. */
export class SaveData_SmashEgg extends BaseData {}
