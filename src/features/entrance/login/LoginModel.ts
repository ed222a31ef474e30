import { ModelBase } from '../../../core/mvc/ModelBase.ts';

/** The parts of names, each list separated by commas. */
interface NameParts {
  surname: string;
  male: string;
  woman: string;
}

const oneOf = (list: string) => {
  const parts = list.split(',');
  return parts[Math.floor(Math.random() * parts.length)];
};

/** Names for those who don't choose one; the screens of the login listen here. */
export class LoginModel extends ModelBase {
  /** A name for a woman (0) or a man (any other sex). */
  getRandomNamedNodeMap(sex: number): string {
    const { surname, male, woman } = this.gConfData<Record<string, NameParts>>('rand_name_data_json', 1)![1];
    return oneOf(surname) + oneOf(sex === 0 ? woman : male);
  }
}
