// Programs that keep running for a whole build, since starting them takes longer than what they are asked to do.
import { spawn } from 'node:child_process';
import { createInterface } from 'node:readline';

/// Gives each question to a free program, and starts more programs if all are busy. A question is a line on its
/// standard input, and it answers with a line of JSON. `greeting` is sent to each program first.
export function crew(program, words, greeting = '') {
  const idle = [];
  const start = () => {
    const child = spawn(program, words, { stdio: ['pipe', 'pipe', 'inherit'] });
    const member = { child };
    createInterface({ input: child.stdout }).on('line', line => member.answer(JSON.parse(line)));
    child.on('error', error => member.answer({ fault: error.message }));
    child.on('exit', code => member.answer({ fault: `${program} ended with ${code}` }));
    child.stdin.on('error', () => {}); // 'exit' reports its end
    child.stdin.write(greeting);
    return member;
  };
  return question =>
    new Promise((resolve, reject) => {
      const member = idle.pop() ?? start();
      hold(member, true);
      member.answer = ({ fault, ...answer }) => {
        hold(member, false);
        if (member.child.exitCode === null && member.child.pid) idle.push(member);
        member.answer = () => {};
        if (fault) reject(new Error(fault));
        else resolve(answer);
      };
      member.child.stdin.write(question + '\n');
    });
}

/// The build waits for busy programs, but not for idle ones.
function hold({ child }, busy) {
  for (const one of [child, child.stdin, child.stdout]) one[busy ? 'ref' : 'unref']?.();
}
