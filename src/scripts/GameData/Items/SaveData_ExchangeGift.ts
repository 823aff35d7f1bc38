import { BaseData } from './BaseData';

/** The gift codes that were used. */
export class SaveData_ExchangeGift extends BaseData {}
