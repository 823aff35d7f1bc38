import { BaseData } from './BaseData';

/** The climb of the Wulin stages. */
export class SaveData_Duplicate extends BaseData {}
