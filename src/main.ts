import '@engine/standIns';
import { enterHost } from '@hosts/hosts';
import { openGame, openStage } from './openGame';

const page = new URLSearchParams(location.search);
enterHost(page.get('host'));
const parent = document.getElementById('game')!;
// The page itself sees to it that this script comes; from here on the game does that.
parent.classList.add('begun');
// An empty stage, on which tools put single pictures and windows.
if (import.meta.env.DEV && page.has('stage')) void openStage(parent);
else void openGame(parent);
