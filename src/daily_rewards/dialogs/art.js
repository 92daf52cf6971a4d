// The panel that says "not yet".
import { icon, panel, picture } from '#workshop';

const file = name => `games/daily_rewards/dialog_window/${name}.png`;

export default [
  picture(file('coloring_frame'), { size: [620, 300], art: panel([620, 300]) }),
  picture(file('hourglass'), { size: [90, 120], art: icon('hourglass-not-done', { at: [45, 60], size: 112 }) }),
];
