import { cast, type Who } from '../../../src/play/puppet/cast';
import { puppet } from '../../../src/play/puppet/Puppet';
import { rows } from './cast';

const worn = (Object.keys(cast) as Who[]).flatMap(who => Object.keys(cast[who].skins).map(skin => ({ who, skin })));
const shown = worn.filter(({ who, skin }, i) => {
  const outfit = (each: { who: Who; skin: string }) => (cast[each.who].skins as Record<string, string>)[each.skin];
  return worn.findIndex(each => each.who === who && outfit(each) === outfit({ who, skin })) === i;
});

export default rows(
  shown.map(
    ({ who, skin }) =>
      place =>
        puppet(skin, who, place, { skin }),
  ),
  6,
);
