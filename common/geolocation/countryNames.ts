import cs from 'i18n-iso-countries/langs/cs.json';
import de from 'i18n-iso-countries/langs/de.json';
import es from 'i18n-iso-countries/langs/es.json';
import fr from 'i18n-iso-countries/langs/fr.json';
import id from 'i18n-iso-countries/langs/id.json';
import ja from 'i18n-iso-countries/langs/ja.json';
import pt from 'i18n-iso-countries/langs/pt.json';
import zh from 'i18n-iso-countries/langs/zh.json';
import { type CountryCode, countries } from './countries';

/** Some countries have several names, the usual one first. */
type Names = { countries: Record<string, string | string[]> };
const languages: Record<string, Names> = { cs, de, es, fr, id, ja, pt, zh };

/** In the language of a tag such as "de-DE"; in English where the app does not speak it. */
export function getCountryName(code: CountryCode, locale: string): string {
  const [language = ''] = locale.split('-');
  const name = Object.hasOwn(languages, language) && languages[language]?.countries[code];
  return (Array.isArray(name) ? name[0] : name) || countries[code];
}
