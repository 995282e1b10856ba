import type { AdminPermission } from '@/rules/adminPermissions';
import { isPerson, type Account } from '../core/account';
import { receivedFile, fileName } from '../core/receivedFile';
import { Refusal } from '../core/refusal';
import type { Area, Call, Service } from '../core/service';
import type { StoredRecord } from '../core/store';
import { isShownInChat } from '../shared/chats/chatRecords';
import { deliveriesOf } from '../shared/transactions/deliveryRecords';

const ATTACHMENT_TYPES = ['image', 'audio', 'document', 'receipt'];
const ASSET_KINDS = ['shops', 'products', 'categories'];

/** Pictures, voice notes and documents that people send, each into the records that it belongs to. */
export const uploads: Area = {
  install(service) {
    const { files } = service;

    files.allow('users', (account, [, userId, ...rest]) =>
      Boolean(isPerson(account, userId) && rest.join('/') === 'profile/avatar'),
    );
    files.allow('chat_media', (account, path, action) => {
      const [, type, conversationId] = path;
      // What somebody has read or heard stays as it was: it may be needed in a dispute.
      const open = action === 'read' || !isShownInChat(service, path.join('/'));
      const records = type === 'transaction_chat' ? 'transactions' : 'chats';
      return open && takesPart(service, account, records, conversationId);
    });
    files.allow('deliveries', (account, [, deliveryId = ''], action) => {
      const delivery = deliveriesOf(service).get(deliveryId);
      // The photo proves the pickup: afterwards it stays as it was.
      const open = action === 'read' || delivery?.status === 'new';
      return open && takesPart(service, account, 'deliveries', deliveryId);
    });

    acceptAttachments(service, '/disputes', 'transactions', 'disputes.handle');
    acceptAttachments(service, '/support/cases', 'support_cases', 'support.manage');

    service.rest('POST', '/shops/owner/assets/:kind/:entityId', { access: 'user' }, storeAsset);
    service.rest(
      'POST',
      '/shops/admin/assets/:kind/:entityId',
      { access: 'admin', permission: 'shops.approve' },
      (call) => storeAsset(call),
    );

    function storeAsset(call: Call<'user' | 'admin'>) {
      return service.once(call, () => {
        const { kind = '', entityId = '' } = call.params;
        if (!ASSET_KINDS.includes(kind)) throw new Refusal(404, 'NOT_FOUND', UNKNOWN_PLACE);
        const { bytes, contentType } = receivedFile(call, 'image');
        const name = `${service.clock.now()}_${fileName(call)}`;
        // In a folder of the sender: nobody replaces the picture of another shop.
        const path = `shop_assets/${call.account.id}/${kind}/${entityId}/${name}`;
        const { size } = files.put(path, bytes, contentType);
        return { url: files.address(path), path, size };
      });
    }
  },
};

/** Attachments to a record, from the people whom it names and from the administrators who work on it. */
function acceptAttachments(
  service: Service,
  path: '/disputes' | '/support/cases',
  collection: string,
  permission: AdminPermission,
): void {
  service.rest('POST', `${path}/:id/attachments`, { access: 'user' }, (call) => {
    const { id = '' } = call.params;
    const allowed =
      takesPart(service, call.account, collection, id) || service.panels.permits(call, permission);
    if (!allowed) throw new Refusal(403, 'storage/unauthorized', NOT_YOURS);
    return service.once(call, () => {
      const type = call.headers['x-vumaro-attachment-type'] ?? '';
      if (!ATTACHMENT_TYPES.includes(type)) {
        throw new Refusal(
          400,
          'INVALID_REQUEST',
          `The attachment type must be one of ${ATTACHMENT_TYPES.join(', ')}.`,
        );
      }
      const { bytes, contentType } = receivedFile(call, type);
      const name = fileName(call);
      const storagePath = `attachments${path}/${id}/${service.clock.now()}_${name}`;
      const { size } = service.files.put(storagePath, bytes, contentType);
      return { storagePath, fileName: name, size, contentType };
    });
  });
}

/** Whether the record names the person as a party, its owner or its agent. */
function takesPart({ store }: Service, account: Account, collection: string, id = ''): boolean {
  const record = store.collection<StoredRecord & Record<string, unknown>>(collection).get(id);
  const roles = ['userId', 'buyerId', 'sellerId', 'buyerAuthUid', 'sellerAuthUid', 'agentId'];
  return record !== undefined && roles.some((role) => isPerson(account, record[role]));
}

const NOT_YOURS = {
  sw: 'Huna ruhusa ya kuweka faili hapa.',
  en: 'You are not allowed to add a file here.',
  fr: "Vous n'avez pas le droit d'ajouter un fichier ici.",
};

const UNKNOWN_PLACE = {
  sw: 'Hakuna mahali pa faili hili.',
  en: 'There is no place for this file.',
  fr: "Il n'y a pas d'emplacement pour ce fichier.",
};
