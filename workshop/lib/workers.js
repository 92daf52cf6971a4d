// Work that would hold up all other jobs goes to processes of its own. They are small, so that starting a speech engine
// from them is quick: a thread would have to share all that the build keeps in memory.
import { fork } from 'node:child_process';

/// Gives each job to a free worker of that module, starting as many as there are jobs at once.
export function workers(module) {
  const idle = [];
  const start = () => {
    const worker = fork(module);
    worker.on('message', ({ fault }) => {
      hold(worker, false);
      idle.push(worker);
      worker.done(fault);
    });
    worker.on('exit', code => worker.done?.(`its worker ended with ${code}`));
    return worker;
  };
  return job =>
    new Promise((resolve, reject) => {
      const worker = idle.pop() ?? start();
      worker.done = fault => (fault ? reject(new Error(fault)) : resolve());
      hold(worker, true);
      worker.send(job);
    });
}
/// The build waits for a worker that has something to do, and for no other.
function hold(worker, busy) {
  worker[busy ? 'ref' : 'unref']();
  worker.channel?.[busy ? 'ref' : 'unref']();
}

/// In that module: `work` does one job.
export function serve(work) {
  if (!process.send) return;
  process.on('message', async job => {
    try {
      await work(job);
      process.send({});
    } catch (error) {
      process.send({ fault: error.message });
    }
  });
}
