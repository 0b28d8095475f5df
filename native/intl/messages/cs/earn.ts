import type { Translated } from '../../catalogue';
import type english from '../en/earn';

export default {"zeroApyBadge":"Nic nevynáší","tokenSettings":{"tokenTitle":"Nastavení tokenu","accountTitle":"Nastavení","token":"Token","network":"Síť","contract":"Kontrakt","visibility":"Ukazovat tento token","visibilityDescription":"Skrytý token se nepočítá do žádného součtu. Zůstává váš.","accountSettings":"Nastavení účtu"}} satisfies Translated<typeof english>;
