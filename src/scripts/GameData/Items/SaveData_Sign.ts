import { BaseData } from './BaseData';

/** The days on which the player signed in. */
export class SaveData_Sign extends BaseData {}
