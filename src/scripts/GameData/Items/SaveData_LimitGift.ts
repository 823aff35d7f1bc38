import { BaseData } from './BaseData';

/** The welcome gifts that wait for a limited time. */
export class SaveData_LimitGift extends BaseData {}
