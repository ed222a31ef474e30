import { g } from '../core/g.ts';
import { askAdmin } from '../core/http/adminRequests.ts';
import { printLogin } from '../core/log/Logger.ts';
import { isString, parseRecord } from '../core/utils/data.ts';

/** What the operator says of the versions in use. */
interface VersionRecord {
  audit_ver: string;
  res_ver: string;
  res_ver_trial: string;
  localTest?: number | string;
  auto_policy?: number | string;
}

/** Asks which version of the files a channel's client is to load; fails if there is no answer, or one that can't be read. */
export function askFirstVersion(platform: string): Promise<void> {
  return new Promise((done, fail) => {
    const refuse = (reason: string) => {
      printLogin(reason);
      fail(new Error(reason));
    };
    printLogin(`LoadCtrl.loadBaseResAndTheme,请求版本信息:${platform}`);
    askAdmin('/Client/get_ver_first', { platform }, 3, text => {
      printLogin(`getFirstVerResp-> data = ${text}`);
      const record = read(text);
      if (!record) return refuse('getFirstVerResp-!msgData || !msgData.res_ver f版本信息解析失败');
      keep(record);
      done();
    }, () => refuse('getFirstVerFail-获取f版本信息失败'));
  });
}

function read(text?: string): VersionRecord | undefined {
  const record = parseRecord<VersionRecord>(text);
  return [record?.audit_ver, record?.res_ver, record?.res_ver_trial].every(isString) ? record : undefined;
}

function keep({ audit_ver, res_ver, res_ver_trial, localTest, auto_policy }: VersionRecord) {
  const [auditVer, resVersion, resVersionTrial] = [audit_ver, res_ver, res_ver_trial].map(one => one.replace(/\s/g, ''));
  Object.assign(g.GameConfig, {
    auditVer, resVersion, resVersionTrial, localTest: Number(localTest) === 1, autoPolicy: Number(auto_policy) === 1,
  });
}
