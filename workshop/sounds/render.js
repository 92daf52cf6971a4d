// Makes one sound after another in its own process, for makers/sounds.js.
import { pathToFileURL } from 'node:url';
import { serve } from '../lib/workers.js';
import { encode, master } from './master.js';
import { seed } from './sound.js';
import { stand_in } from './stand-ins.js';

async function render({ file, name, kind, out }) {
  const make = file ? (await import(pathToFileURL(file))).default[name] : () => stand_in(name, kind);
  seed(name);
  const made = [make()].flat();
  if (made.some(channel => channel.samples.some(Number.isNaN)))
    throw new Error('expected a sound, got samples that are no numbers');
  encode(master(made, kind), kind, out);
}

serve(render);
