import { BaseData } from './BaseData';

/** The gifts that follow the first purchase. */
export class SaveData_FirstCharge extends BaseData {}
