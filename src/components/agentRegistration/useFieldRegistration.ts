import { useState } from 'react';

import {
  registerBusinessByAgent,
  registerMvpUserByAgent,
  type AgentRegistrationResult,
  type RegisteredProduct,
} from '@/api/agentRegistration';
import { tellFailure } from '@/hooks/tell';
import { useAction } from '@/hooks/useAction';
import { BUSINESS_TYPES, type BusinessType } from '@/rules/businessTypes';

/** The two products share the phone, the email and the business name. */
const EMPTY = { fullName: '', phone: '', businessName: '', ownerName: '', email: '', address: '' };

export type NewcomerField = keyof typeof EMPTY;

/** Registers somebody whom the agent has in front of them, up to the PIN that is handed over. */
export function useFieldRegistration() {
  const { busy, run } = useAction();
  const [product, setProduct] = useState<RegisteredProduct>('VUMARO');
  const [fields, setFields] = useState(EMPTY);
  const [businessType, setBusinessType] = useState<BusinessType>('RETAIL');
  const [result, setResult] = useState<AgentRegistrationResult | null>(null);

  function send(): Promise<AgentRegistrationResult> {
    const typed = Object.fromEntries(
      Object.entries(fields).map(([name, text]) => [name, text.trim()]),
    ) as typeof EMPTY;
    const { fullName, phone, businessName, ownerName, email, address } = typed;
    if (product === 'VUMARO') {
      return registerMvpUserByAgent({
        fullName,
        phone,
        businessName: businessName || undefined,
        email: email || undefined,
      });
    }
    const { code, name } = BUSINESS_TYPES.find((type) => type.code === businessType) ?? BUSINESS_TYPES[0];
    return registerBusinessByAgent({
      businessName,
      ownerName,
      phone,
      email,
      address,
      industryId: code,
      businessCategory: name,
    });
  }

  return {
    product,
    setProduct,
    fields,
    change: (field: NewcomerField, text: string) => setFields((held) => ({ ...held, [field]: text })),
    businessType,
    setBusinessType,
    result,
    submitting: busy !== null,
    submit: () =>
      run(
        'register',
        async () => setResult(await send()),
        tellFailure('fieldRegistration.title', 'fieldRegistration.failed'),
      ),
    startAnother() {
      setResult(null);
      setFields(EMPTY);
      setBusinessType('RETAIL');
    },
  };
}
