import { enterHost } from '@hosts/hosts';
import { openGame } from './openGame';

const page = new URLSearchParams(location.search);
enterHost(page.get('host'));
await openGame(document.getElementById('game')!);
