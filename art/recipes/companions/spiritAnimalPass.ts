/** The battle pass of the spirit animals' garden. */
import { pictureFiles, sheet } from '../../register.ts';
import { inThree, vista } from '../backgrounds.ts';
import { tabPictures } from '../home/mainBars.ts';
import { seal } from '../goals/passes.ts';
import { silk } from '../words.ts';

sheet('spiritAnimal', {
  ls_pass_title: silk('灵兽战令'),
  ls_lb_huanshouzhanling: seal('豢兽战令'), ls_lb_huanlingzhanling: seal('豢灵战令'), ls_lb_huanshizhanling: seal('豢师战令'),
});
tabPictures({ ls_tab_hszl: 'paw', ls_tab_hlzl: 'spiral-bloom', ls_tab_hshzl: 'crown' });
pictureFiles(inThree('ui/spiritAnimal', () => vista('ember', 77), { up: 'ls_hszBgUp', middle: 'ls_hszlBg', down: 'ls_hszBJDown' }));
