/*
 * Holds the playback against the zone's own reckoning. Each fight yields a report, which is
 * played, and the final state of its fighters, which is what the field must show. The field is
 * read when `finishRoundFight` is called and before the real one runs, while the survivors still
 * stand there.
 */
import { expect, test, vi } from 'vitest';
import { withAnimals } from '../../../../../test/companions.ts';
import { play } from '../../../../../test/player.ts';
import { fight } from '../../../../../zone/battle/fight.ts';
import { sideOf, sideOfUnit } from '../../../../../zone/battle/lineups.ts';
import { EPlayerType, type PlayerType } from '../../../land/actors/EntityConst.ts';
import { g } from '../../../../core/g.ts';
import { ERoundFightType } from '../../../../core/lists/FightConst.ts';
import { BonesAni } from '../../../../res/BonesAni.ts';

/** Who stands on the field, by his place: his hit points. */
const standing = (group: PlayerType) =>
  Object.fromEntries([...g.EntityMgr.sides[group].heroes].map(([place, actor]) => [place, actor.getFightAttri('curHp')]));

test('at the end of a battle the field shows who lives, with the hit points that the zone has computed', async () => {
  // Without figures every movement is over at once.
  vi.spyOn(BonesAni.prototype, 'loadBones').mockImplementation(() => {});
  const player = await play();
  const field: unknown[] = [];
  vi.spyOn(g.FightCtrl, 'executeFinishFight').mockImplementation(() => {});
  const finish = g.EntityMgr.finishRoundFight;
  vi.spyOn(g.EntityMgr, 'finishRoundFight').mockImplementation(() => {
    field.push([standing(EPlayerType.attack), standing(EPlayerType.defend)]);
    finish();
  });
  const expected = [];
  // Three against three, and six against six of whom nearly every one does something else.
  const pairs = [[sideOf(player.role), sideOfUnit(2)], [900011, 900012].map(sideOfUnit), [900021, 900022].map(sideOfUnit).map(withAnimals)];
  for (let seed = 1; seed <= 9; seed++) {
    // Seeds 1, 2 and 3 take pairs 1, 2 and 0, so nine seeds play each pair three times.
    const [attackers, defenders] = pairs[seed % pairs.length];
    const { report, sides } = fight({ type: ERoundFightType.hangup, scene: 1, sides: [attackers, defenders], seed });
    // The fallen are left out, as they are gone from the field by then.
    expected.push(sides.map(({ fighters }) => Object.fromEntries(fighters.filter(one => one.hp).map(one => [one.pos, one.hp]))));
    g.FightCtrl.recvFightFrame(report);
    for (let seconds = 0; g.EntityMgr.getIsFighting() && seconds < 200; seconds++) player.hurry(1000);
    await player.wait(100);
  }
  // A battle that never finishes adds nothing to `field`, so the lists differ in length.
  expect(field).toEqual(expected);
});
