import { writeFile } from 'node:fs/promises';
import { fileURLToPath } from 'node:url';
import { NativeObject } from './answering';

interface RequestOptions {
  method?: string;
  headers?: [string, string][];
}

/** The app's own class of answers builds on it. */
class Answer extends NativeObject {
  received = new Response();

  get status() {
    return this.received.status;
  }
  get statusText() {
    return this.received.statusText;
  }
  get url() {
    return this.received.url;
  }
  get redirected() {
    return this.received.redirected;
  }
  get _rawHeaders() {
    return [...this.received.headers];
  }

  async startStreaming() {
    return new Uint8Array(await this.received.arrayBuffer());
  }
  arrayBuffer() {
    return this.received.arrayBuffer();
  }
  text() {
    return this.received.text();
  }
}

/** The phone's network: it leads to the local services, or nowhere. */
export function createNetwork(servicesUrl?: string) {
  async function request(url: string, options?: RequestInit) {
    if (!servicesUrl || !url.startsWith(servicesUrl))
      throw new Error(`The simulated phone can't reach ${url}`);
    return fetch(url, options);
  }

  class Request extends NativeObject {
    private readonly ending = new AbortController();

    constructor(private readonly answer: Answer) {
      super();
    }

    async start(url: string, { method, headers }: RequestOptions, body: Uint8Array<ArrayBuffer> | null) {
      this.answer.received = await request(url, { method, headers, body, signal: this.ending.signal });
    }

    cancel() {
      this.ending.abort();
    }
  }

  const isConnected = servicesUrl !== undefined;
  return {
    state: { type: isConnected ? 'WIFI' : 'NONE', isConnected },
    requests: { NativeRequest: Request, NativeResponse: Answer },
    async download(url: string, fileUri: string) {
      const answer = await request(url);
      await writeFile(fileURLToPath(fileUri), new Uint8Array(await answer.arrayBuffer()));
      return { status: answer.status };
    },
  };
}
