import { BaseData } from './BaseData';

/** The escorts that the player has won, and what they earn. */
export class SaveData_Hubiao extends BaseData {}
