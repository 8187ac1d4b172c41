import { CurrentUser } from '@/account/CurrentUser';
import { EnvironmentId } from '@/account/serviceEnvironments';
import { store } from '@/app/state/store';
import { type JsonRecord, toRecord } from '@/lib/json';
import { createTurns } from '@/lib/turns';
import { getDeviceInfo } from '@/platform/ids/installId';
import { themeProvider } from '@/theme/themeManager';
import { dataStoreEventEmitter } from '../../events';
import { type BrokerConnection, connectToBroker } from './connectToBroker';

const maxReconnects = 10;
const firstReconnectDelayMs = 5000;

interface SyncScheduler {
  scheduleSync(cause: { isNotice: boolean }): unknown;
}

type ProductGroupAction = 'create' | 'update' | 'delete';

/** In a topic they stand for any text, so an address that holds one can't have topics of its own. */
const hasWildcard = (text: string) => /[+#]/.test(text);

const palettesTopic = (email: string) => `appdata/${email}/palettes/`;
const productGroupsTopic = (email: string) => `quilletCloud/${email}/productGroups/`;

/** The address whose topics this phone follows. */
function ownAddress(): string | undefined {
  const { email, isAnonymous } = CurrentUser;
  return email && !isAnonymous && !hasWildcard(email) ? email : undefined;
}

function ownTopics(): string[] {
  const email = ownAddress();
  if (!email) return [];
  const topics = [`${palettesTopic(email)}#`];
  if (themeProvider.options.libraryManager) topics.push(`${productGroupsTopic(email)}#`);
  return topics;
}

/** Lets the devices of an account tell each other at once that there is something new in the cloud. */
class PubSub {
  /** Gets what others say of shared product groups. */
  quilletCloudListener?: (notice: JsonRecord) => unknown;

  private syncMan?: SyncScheduler;
  private connection?: BrokerConnection;
  private reconnectAttempts = 0;
  private reconnectTimer?: ReturnType<typeof setTimeout>;
  private readonly inTurn = createTurns();

  get isConnected(): boolean {
    return this.connection !== undefined;
  }

  /** Connects anew, as the user who is signed in. Ends with the attempt, whether it succeeded or not. */
  async init(syncMan?: SyncScheduler): Promise<void> {
    if (store.getState().app.serviceURLs.name === EnvironmentId.Staging) return;
    await this.inTurn(async () => {
      this.syncMan = syncMan;
      const { email, session_token, isAnonymous } = CurrentUser;
      if (!email || !session_token || isAnonymous) return;
      this.cleanup();
      const { uuid } = await getDeviceInfo();
      this.connection = await connectToBroker({
        clientId: `${email}-${uuid}`,
        username: `?x-amz-customauthorizer-name=qllt-iot-auth-lambda&x-cas-token=${session_token}`,
        onMessage: (text) => void this.onMessage(text).catch(() => {}),
        onLost: () => this.handleReconnect(),
      });
      if (!this.connection) {
        this.handleReconnect();
        return;
      }
      const isReconnect = this.reconnectAttempts > 0;
      this.reconnectAttempts = 0;
      this.subscribe();
      if (!isReconnect) return;
      dataStoreEventEmitter.emit('notices_missed');
      syncMan?.scheduleSync({ isNotice: true });
    });
  }

  /** The network is back: a lost connection is made again without the wait. */
  reconnect(): void {
    if (this.connection || this.reconnectAttempts === 0) return;
    clearTimeout(this.reconnectTimer);
    this.reconnectAttempts = 1;
    void this.init(this.syncMan);
  }

  subscribe(): void {
    const topics = ownTopics();
    if (topics.length > 0) this.connection?.subscribe(topics);
  }

  /** To be called while the user is still signed in. The connection stays. */
  unsubscribe(): void {
    const topics = ownTopics();
    if (topics.length > 0) this.connection?.unsubscribe(topics);
  }

  cleanup(): void {
    clearTimeout(this.reconnectTimer);
    this.connection?.end();
    this.connection = undefined;
  }

  /** Answers whether the message was sent. */
  async publish(topic: string, payload: object): Promise<boolean> {
    const { connection } = this;
    if (!topic || hasWildcard(topic) || !connection) return false;
    const { uuid } = await getDeviceInfo();
    return connection.publish(topic, JSON.stringify({ source_device_uuid: uuid, ...payload }));
  }

  readonly appDataActions = {
    /** Tells the account's other devices to sync. */
    sync: async (): Promise<boolean> => {
      const email = ownAddress();
      return email !== undefined && this.publish(palettesTopic(email), { msg: 'sync' });
    },
  };

  /** Tell a user of the library manager that a product group has changed. */
  readonly productGroupActions = {
    create: (email: string, id: string) => this.publishProductGroup('create', email, id),
    update: (email: string, id: string) => this.publishProductGroup('update', email, id),
    delete: (email: string, id: string) => this.publishProductGroup('delete', email, id),
  };

  private publishProductGroup(action: ProductGroupAction, email: string, id: string): Promise<boolean> {
    const quilletCloud = { action, id, type: 'product-group' };
    return this.publish(`${productGroupsTopic(email)}${id}`, { quilletCloud });
  }

  private async onMessage(text: string): Promise<void> {
    const { source_device_uuid, quilletCloud, msg } = toRecord(JSON.parse(text));
    const { uuid } = await getDeviceInfo();
    if (source_device_uuid === uuid) return;
    if (quilletCloud) await this.quilletCloudListener?.(toRecord(quilletCloud));
    else if (msg === 'sync') this.syncMan?.scheduleSync({ isNotice: true });
  }

  private handleReconnect(): void {
    this.connection = undefined;
    clearTimeout(this.reconnectTimer);
    if (this.reconnectAttempts >= maxReconnects) return;
    const delay = firstReconnectDelayMs * 2 ** this.reconnectAttempts++;
    this.reconnectTimer = setTimeout(() => void this.init(this.syncMan), delay);
  }
}

export const AWSPubSub = new PubSub();
