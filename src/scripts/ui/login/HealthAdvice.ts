import { Component, type Label } from '@engine';
import { AppUtils } from '@game/Common/AppUtils';
import { t } from '@game/Common/i18n';

/** The advice and the names that mini-game hosts want to see under their games. The app has no need of them. */
export class HealthAdvice extends Component {
  m_healtTip1!: Label;
  m_healtTip2!: Label;
  pubText1!: Label;
  pubText2!: Label;

  /** The player's language has to be there. */
  Init(): void {
    this.m_healtTip1.text = t('healthTip.healthTip1');
    this.m_healtTip2.text = t('healthTip.healthTip2');
    this.pubText1.text = t('healthTip.publishText1');
    this.pubText2.text = t('healthTip.publishText2');
    this.node.active = !AppUtils.isAppOrTestBuild();
  }
}
