// Work that would hold up all other jobs goes to threads of its own.
import { parentPort, Worker } from 'node:worker_threads';

/// Gives each job to a free thread of that module, starting as many threads as there are jobs at once.
export function threads(module) {
  const idle = [];
  const start = () => {
    const thread = new Worker(module);
    thread.on('message', ({ fault }) => {
      thread.unref();
      idle.push(thread);
      thread.done(fault);
    });
    thread.on('error', error => thread.done(error.message));
    return thread;
  };
  return job => new Promise((resolve, reject) => {
    const thread = idle.pop() ?? start();
    thread.done = fault => fault ? reject(new Error(fault)) : resolve();
    thread.ref();
    thread.postMessage(job);
  });
}

/// In that module: `work` does one job.
export function serve(work) {
  parentPort?.on('message', async job => {
    try {
      await work(job);
      parentPort.postMessage({});
    } catch (error) {
      parentPort.postMessage({ fault: error.message });
    }
  });
}
