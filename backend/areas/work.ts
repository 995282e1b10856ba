import type { Area, Service } from '../core/service';
import type { StoredRecord } from '../core/store';

/** Who works for Vumaro, under the account id. */
type Employee = StoredRecord & { active: boolean };

export const employeesOf = ({ store }: Service) => store.collection<Employee>('employees');

export const work: Area = {
  install(service) {
    service.rest('GET', '/hr/me/status', { access: 'user' }, ({ account }) => ({
      active: employeesOf(service).get(account.id)?.active === true,
    }));
  },
};
