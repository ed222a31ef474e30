/** The client's diagnostic lines, in channels that are switched on and off one by one. */
import { atEnd } from '../../engine/end.ts';
import { g, tell } from '../g.ts';

/** The channels. */
export const LogerType = {
  /** Traces of features. */
  printf: 'printf',
  /** Battles and scenes. */
  printFight: 'printFight',
  printWarn: 'printWarn',
  /** Errors: each is reported to the operator too. */
  printER: 'printER',
  /** Reference counts and releases of resources. */
  printfR: 'printfR',
  /** Screens and the flow of the game. */
  pringtAll: 'pringtAll',
  /** The idle campaign. */
  hangUp: 'hangUp',
  /** Effects of battles. */
  printFightEff: 'fightEff',
  printGuide: 'printGuide',
  /** The playback of battles. */
  fightTest: 'fightTest',
  kre: 'kre',
  /** What the skeleton cache lets go. */
  res: 'res',
  /** Start, update and login: the one channel that speaks without `SHOW_LOG`. */
  login: 'login',
  printBq: 'printBq',
  printTz: 'printTz',
} as const;

type Channel = (typeof LogerType)[keyof typeof LogerType];

const enabledTypes = new Set<Channel>();

export const Logger = {
  init(): void {
    const { printER, printWarn, printf, printfR, res, login, hangUp } = LogerType;
    for (const type of [printER, printWarn, printf, printfR, res, login, hangUp]) Logger.enableType(type);
  },
  enableType: (type: Channel): void => void enabledTypes.add(type),
  disableType: (type: Channel): void => void enabledTypes.delete(type),
  isTypeEnabled: (type: Channel): boolean => enabledTypes.has(type),
  clearEnabledTypes: (): void => enabledTypes.clear(),

  log(type: Channel, text: string, ...values: unknown[]): void {
    if (type === LogerType.login ? Logger.isTypeEnabled(type) : speaks(type)) console.log(line(type, text), ...values);
  },
  info(type: Channel, text: string, ...values: unknown[]): void {
    if (speaks(type)) console.info(line(type, text), ...values);
  },
  warn(type: Channel, text: string, ...values: unknown[]): void {
    if (speaks(type)) console.warn(line(type, text), ...values);
  },
  /** The operator hears of it in any case. */
  error(type: Channel, text: string, ...values: unknown[]): void {
    tell('StatisticsMgr', 'reportErrorLog', `CommonUtils.error:${text}`);
    if (speaks(type)) console.error(line(type, text), ...values);
  },
};

atEnd(Logger.clearEnabledTypes);

const speaks = (type: Channel) => g.GameConfig.SHOW_LOG && Logger.isTypeEnabled(type);

function line(type: Channel, text: string): string {
  const now = new Date();
  return `${now.getHours()}:${now.getMinutes()}:${now.getSeconds()}:${now.getMilliseconds()} [${type}] ${text}`;
}

// ---- a shortcut for each of the common channels

const log = (type: Channel) => (text: string, ...values: unknown[]): void => Logger.log(type, text, ...values);

export const printf = log(LogerType.printf);
export const printfR = log(LogerType.printfR);
export const printKre = log(LogerType.kre);
export const printRes = log(LogerType.res);
export const printLogin = log(LogerType.login);
export const printHangup = log(LogerType.hangUp);
export const printFight = log(LogerType.printFight);
export const pringtAll = log(LogerType.pringtAll);
export const printWarn = (text: string, ...values: unknown[]): void => Logger.warn(LogerType.printWarn, text, ...values);
export const printER = (text: string, ...values: unknown[]): void => Logger.error(LogerType.printER, text, ...values);
