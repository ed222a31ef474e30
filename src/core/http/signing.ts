/** How forms for the operator's service are signed. It stands apart for the local zone, which reads them without a screen. */
import { md5 } from 'js-md5';

/** The key for our own editions: a harmless one, in the place of a setting. */
export const publicInterfaceKey = 'immortal-peaks-key';

/** A form's text, signed exactly as it travels. */
export const signed = (text: string, key: string): string => `${text}&sign=${md5(text + key)}`;
