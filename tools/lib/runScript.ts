/*
 * Starts Node on a script in a child process and resolves once it has ended. A failing script
 * resolves with `ok` false; only a process error rejects.
 */
import { spawn } from 'node:child_process';

export interface CommandResult {
  ok: boolean;
  output: string;
}

/** Runs a Node script and gathers what it prints. */
export function runScript(
  script: string,
  args: string[],
  environment: Record<string, string> = {},
): Promise<CommandResult> {
  return new Promise((resolve, reject) => {
    const child = spawn(process.execPath, [script, ...args], {
      env: { ...process.env, ...environment },
      stdio: ['ignore', 'pipe', 'pipe'],
    });
    let output = '';
    child.stdout.on('data', (text) => {
      output += text;
    });
    child.stderr.on('data', (text) => {
      output += text;
    });
    child.on('error', reject);
    // 'close' waits for both pipes to end, so late output is kept.
    child.on('close', (code) => resolve({ ok: code === 0, output }));
  });
}
