import { spawn } from 'node:child_process';

/** Expo's command line, without network and usage reports. */
export const expoEnvironment = { EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1' };
export const expoCli = 'node_modules/expo/bin/cli';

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
    child.on('close', (code) => resolve({ ok: code === 0, output }));
  });
}

export function exportApp(platforms: string[], folder: string, environment: Record<string, string> = {}) {
  const targets = platforms.flatMap((platform) => ['--platform', platform]);
  return runScript(expoCli, ['export', ...targets, '--output-dir', folder], {
    ...expoEnvironment,
    CI: '1',
    ...environment,
  });
}
