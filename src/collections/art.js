// What the collections show on the menus.
import { picture, place, signs } from '#workshop';

export default [
  picture('sprites/spr_cloud_lock.png', { size: [50, 60], art: place(signs.lock(), { at: [25, 31], scale: 1.25 }) }),
];
