import type { Translated } from '../../catalogue';
import type english from '../en/earn';

export default {"zeroApyBadge":"Tidak memberi hasil","tokenSettings":{"tokenTitle":"Pengaturan token","accountTitle":"Pengaturan","token":"Token","network":"Jaringan","contract":"Kontrak","visibility":"Tampilkan token ini","visibilityDescription":"Token tersembunyi tidak dihitung dalam total. Token itu tetap milik Anda.","accountSettings":"Pengaturan akun"}} satisfies Translated<typeof english>;
