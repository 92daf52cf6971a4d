// Houses of the earlier animals' places, where those differ from today's.
import { skeleton } from '#workshop';
import { house_of } from '../../menus/animals/art.js';

/// Measured from the room's middle.
export default [
  ['spr_menu_new_g6', 'sheep', [-177, -127.5]],
  ['spr_menu_new_g7', 'ox', [108, -126.5]],
  ['spr_menu_new_g8', 'donkey', [325, -91.5]],
  ['spr_menu_new_g9', 'bee', [-387, -25.5]],
  ['spr_menu_new_g10', 'duck', [-176, 120.5]],
  ['spr_menu_new_g11', 'cat', [365, 132.5]],
  ['tesk3/menu_houses_koza', 'goat', [-195, -33.5]],
].map(([file, name, at]) => skeleton(`sprites/menu/${file}.json`, house_of(name, at)));
