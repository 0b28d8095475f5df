import type { Translated } from '../../catalogue';
import type english from '../en/earn';

export default {"zeroApyBadge":"Não rende nada","tokenSettings":{"tokenTitle":"Ajustes do token","accountTitle":"Ajustes","token":"Token","network":"Rede","contract":"Contrato","visibility":"Mostrar este token","visibilityDescription":"Um token oculto não entra em nenhum total. Ele continua sendo seu.","accountSettings":"Ajustes da conta"}} satisfies Translated<typeof english>;
