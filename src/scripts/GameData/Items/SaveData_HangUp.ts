import { BaseData } from './BaseData';

/** The player's last absence. */
export class SaveData_HangUp extends BaseData {}
