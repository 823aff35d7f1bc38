/** The sound effects; a member's name is its file's. Skills and guide steps name theirs in the tables. */
export enum EnumAudio {
  None,
  Battle_Sword_Attack,
  Battle_Palm_Attack,
  Battle_Throw_Attack,
  Battle_Skill_Buff,
  Battle_Restore_HP,
  Battle_Skill_Attack,
  Battle_Skill_Debuff,
  Battle_Skill_Tip,
  /** Has no sound yet. */
  UI_Monster_Fall,
  Battle_Injured,
  UI_Level_Win,
  UI_Level_Lose,
  UI_Button_Common,
  UI_Hero_LevelUp,
  UI_Building_LevelUp,
  UI_Building,
  UI_Hero_Replace,
  UI_Hero_StarUp,
  UI_Firework,
  UI_Shop_Turntable,
  UI_Shop_Turntable_Step,
  UI_Chest_Open,
  UI_Collect_YuanBao,
  UI_Collect_Coin,
  // The guide's voice, for which nothing has been recorded yet
  guide_001,
  guide_002,
  guide_003,
  guide_004,
  guide_005,
  guide_006,
  guide_007,
  guide_008,
  guide_009,
  guide_010,
  Battle_Dodge,
  Max,
}

/** The pieces of music; a member's name is its file's. A level's row tells the number of its piece. */
export enum EnumAudioBG {
  None,
  BGM_1,
  BGM_2,
  BGM_3,
  /** Battle. */
  BGM_4,
  Max,
}
