import { waitAtMost } from '@/lib/waitAtMost';
import { connect } from '@/platform/mqtt';
import { settings } from '@/platform/settings';

const connectTimeoutMs = 30_000;
const publishTimeoutMs = 10_000;

interface BrokerOptions {
  clientId: string;
  username: string;
  onMessage(text: string): void;
  /** Called once at most, and not when the app itself ends the connection. */
  onLost(): void;
}

export interface BrokerConnection {
  subscribe(topics: string[]): void;
  unsubscribe(topics: string[]): void;
  /** Answers whether the message left the phone. */
  publish(topic: string, text: string): Promise<boolean>;
  end(): void;
}

const ignore = () => {};

/** Gives nothing when the broker can't be reached. A connection that is lost stays lost: the caller makes another. */
export async function connectToBroker(options: BrokerOptions): Promise<BrokerConnection | undefined> {
  const { clientId, username, onMessage, onLost } = options;
  const client = connect(`${settings.brokerUrl}/mqtt`, {
    clientId,
    username,
    reconnectPeriod: 0,
    connectTimeout: connectTimeoutMs,
    // It would make a buffer of every number up to 65 535 before the first message.
    writeCache: false,
  });

  let isOver = false;
  const end = () => {
    isOver = true;
    client.end(true);
  };
  // Which of these a loss brings, and how many, depends on the platform.
  const onEnd = (listener: () => void) => {
    for (const event of ['close', 'offline', 'disconnect', 'error'] as const) client.on(event, listener);
  };

  const connected = new Promise<boolean>((settle) => {
    client.once('connect', () => settle(true));
    onEnd(() => settle(false));
  });
  if (!(await waitAtMost(connectTimeoutMs, connected))) {
    end();
    return undefined;
  }

  onEnd(() => {
    if (isOver) return;
    end();
    onLost();
  });
  client.on('message', (_topic, message) => onMessage(message.toString()));
  return {
    subscribe: (topics) => void client.subscribe(topics, ignore),
    unsubscribe: (topics) => void client.unsubscribe(topics, ignore),
    async publish(topic, text) {
      const sent = client.publishAsync(topic, text).then(
        () => true,
        () => false,
      );
      return (await waitAtMost(publishTimeoutMs, sent)) ?? false;
    },
    end,
  };
}
