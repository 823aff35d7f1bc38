import { ConfigType } from '@content/ConfigType';
import { Component, type Node, type Sprite } from '@engine';
import { ConfigManager } from '@game/Common/ConfigManager';
import { ResUtils } from '@game/Common/ResUtils';
import { UIEffect } from '@game/effects/UIEffect';
import { PoolManager } from '@game/Managers/PoolManager';

const SIGN = ResUtils.GetFightEffectPrefabPath('SkillFeatureIcon');
/** How high the sign stands over a head, and how large. */
const OVER_HEAD = 60;
const SIZE = 0.8;
/** Seconds in which the sign comes and goes by itself. */
const LENGTH = 1.1;

/** The sign of a great art, over the head of the fighter who gathers himself for it. */
export class SkillFeatureIcon extends Component {
  m_icon!: Sprite;

  Init(attackID: number): void {
    const skills = Object.values(ConfigManager.Instance.GetConfigSheetByType(ConfigType.Skill) ?? {});
    const skill = skills.find(({ AttackID }) => AttackID === attackID);
    this.m_icon.picture = skill ? `skill:${skill.Icon}` : '';
  }
}

/** Lets the sign of an art rise over a head, for so many seconds. */
export function raiseSign(attackID: number, body: Node, head: number, seconds: number): void {
  const sign = PoolManager.Instance.CreateItemByKey(SIGN);
  if (!sign) return;
  sign.getComponent(SkillFeatureIcon)?.Init(attackID);
  const light = new UIEffect();
  body.addChild(light);
  light.setPosition(0, head + OVER_HEAD);
  light.scale = SIZE;
  light.Init(ResUtils.GetFightEffectPrefabPath('BattleEft'));
  const { Spine } = light;
  Spine?.attach(sign, 'SkillIcon2');
  light.PlayAnimation('SkillIcon', false);
  light.SetTimeScale(LENGTH / seconds);
  light.RemoveSelfOnComplete(() => {
    Spine?.detach(sign);
    PoolManager.Instance.RemoveItemByKey(SIGN, sign);
  });
}
