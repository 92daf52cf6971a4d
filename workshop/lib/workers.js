// Work that would hold up all other jobs runs in processes of its own. They are small, so they can start a speech
// engine quickly; a thread would have to share everything that the build keeps in memory.
import { fork } from 'node:child_process';

/// Gives each job to a free worker running that module, and starts more workers if all are busy.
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
/// The build waits for busy workers, but not for idle ones.
function hold(worker, busy) {
  worker[busy ? 'ref' : 'unref']();
  worker.channel?.[busy ? 'ref' : 'unref']();
}

/// Called by the worker's module: `work` does one job.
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
