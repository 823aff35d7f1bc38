import { BaseData } from './BaseData';

/** The treasury's board. */
export class SaveData_Treasury extends BaseData {}
