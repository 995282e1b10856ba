/*
 * Holds the form with which an agent registers somebody for one of two products, and sends it.
 * `submit` trims the fields and picks the request by product; the answer lands in `result`. A
 * refusal takes one of three ways: a question that can send the same data again as confirmed, the
 * focus on the field at fault, or a general failure message.
 */
import { useState } from 'react';

import {
  registerBusinessByAgent,
  registerMvpUserByAgent,
  type AgentRegistrationResult,
  type RegisteredProduct,
} from '@/api/agentRegistration';
import { ApiError } from '@/api/core/client';
import { localizedCopy } from '@/content/localizedCopy';
import { tellFailure } from '@/hooks/tell';
import { messageOf, useAction } from '@/hooks/useAction';
import { useFieldFocus } from '@/hooks/useFieldFocus';
import { showAlert } from '@/platform/alerts';
import { useContentConfig } from '@/providers/ContentConfigProvider';
import { BUSINESS_TYPES, type BusinessType } from '@/rules/businessTypes';

/** The two products share the phone, the email and the business name. */
const EMPTY = { fullName: '', phone: '', businessName: '', ownerName: '', email: '', address: '' };

/**
 * Taken from `EMPTY`, so a field added there also becomes valid for `change`, for `refOf` and for
 * the refusals that `fieldAtFault` recognises.
 */
export type NewcomerField = keyof typeof EMPTY;

/** Registers somebody whom the agent has in front of them, up to the PIN that is handed over. */
export function useFieldRegistration() {
  const { t } = useContentConfig();
  const { busy, run } = useAction();
  const focus = useFieldFocus<NewcomerField>();
  const [product, setProduct] = useState<RegisteredProduct>('VUMARO');
  const [fields, setFields] = useState(EMPTY);
  const [businessType, setBusinessType] = useState<BusinessType>('RETAIL');
  const [result, setResult] = useState<AgentRegistrationResult | null>(null);

  // `confirmed` is true only when the agent chose to continue in `ask`.
  const submit = (confirmed = false) =>
    run(
      'register',
      async () => setResult(await send(confirmed)),
      (error) => {
        // This code is a question rather than a failure, so a function that opens the dialog is
        // returned in place of a message.
        if (error instanceof ApiError && error.code === 'REGISTERED_FOR_ANOTHER') return () => ask(error);
        const field = fieldAtFault(error);
        if (!field) return tellFailure('fieldRegistration.title', 'fieldRegistration.failed')(error);
        focus.refuseAs(field, localizedCopy('fieldRegistration.title'), messageOf(error));
      },
    );

  // Continuing sends the values of the refused attempt again, since `submit` and `send` come from
  // the same render. Cancelling sends nothing.
  const ask = ({ message }: ApiError) =>
    showAlert(localizedCopy('fieldRegistration.title'), message, [
      { text: t('common.actions.cancel'), style: 'cancel' },
      { text: t('common.actions.continue'), style: 'destructive', onPress: () => submit(true) },
    ]);

  function send(confirmed: boolean): Promise<AgentRegistrationResult> {
    const typed = Object.fromEntries(
      Object.entries(fields).map(([name, text]) => [name, text.trim()]),
    ) as typeof EMPTY;
    const { fullName, phone, businessName, ownerName, email, address } = typed;
    // Optional fields left blank go out as undefined here, so the service does not get an empty
    // string as a name or an address. The business request below passes its texts on as they are,
    // even when empty.
    if (product === 'VUMARO') {
      return registerMvpUserByAgent({
        fullName,
        phone,
        businessName: businessName || undefined,
        email: email || undefined,
        confirmed: confirmed || undefined,
      });
    }
    // The request needs both code and name, so an unknown type falls back to the first in the
    // list.
    const { code, name } = BUSINESS_TYPES.find((type) => type.code === businessType) ?? BUSINESS_TYPES[0];
    return registerBusinessByAgent({
      businessName,
      ownerName,
      phone,
      email,
      address,
      industryId: code,
      businessCategory: name,
      confirmed: confirmed || undefined,
    });
  }

  return {
    product,
    setProduct,
    fields,
    /** The `ref` of a field: what the service refuses leads back to it. */
    refOf: focus.of,
    // Builds on the held state, so two changes before the next render do not overwrite each other.
    change: (field: NewcomerField, text: string) => setFields((held) => ({ ...held, [field]: text })),
    businessType,
    setBusinessType,
    result,
    submitting: busy !== null,
    // Wrapped so that a button's press event cannot arrive as `confirmed` and skip the question.
    submit: () => submit(),
    // The chosen product stays, for an agent who registers several people in a row.
    startAnother() {
      setResult(null);
      setFields(EMPTY);
      setBusinessType('RETAIL');
    },
  };
}

/** The service names the field that it could not accept. */
function fieldAtFault(error: unknown): NewcomerField | null {
  // The empty object covers errors of other kinds and answers without data. Only `EMPTY`'s own
  // keys count, so a name this form does not have, or an inherited one such as `toString`, gives
  // null and leads to the general message.
  const { field } = ((error instanceof ApiError && error.responseData) || {}) as { field?: string };
  return field && Object.hasOwn(EMPTY, field) ? (field as NewcomerField) : null;
}
