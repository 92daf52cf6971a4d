// Sounds that only the older games use.
import { folder, rustle } from '#sounds';

export default folder('game/tesk_2/duck/', { collecting_feathers_walk: () => rustle(0.5).softer(8) });
