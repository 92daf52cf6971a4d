import { song } from '#sounds';
export const winter_tune = { tempo: 120, form: 'A', chords: { A: 'C | C' }, players: { celesta: { pattern: '1 3 5 3' } } };
export default { 'games/new_year/sounds/tesk_new_year_bg': song(winter_tune) };
