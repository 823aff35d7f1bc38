import { system } from '@engine';

/** Tells the player that something did not load, and comes back when he wants to try again. */
export function askToRetry(): Promise<void> {
  return system.services.ask({ title: '资源加载失败', text: '是否重新加载该资源？' });
}
