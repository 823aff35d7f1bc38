import { BaseData } from './BaseData';

/** The heroes who are out exploring. */
export class SaveData_Explore extends BaseData {}
