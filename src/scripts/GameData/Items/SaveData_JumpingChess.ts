import { BaseData } from './BaseData';

/** The jumping-chess board. */
export class SaveData_JumpingChess extends BaseData {}
