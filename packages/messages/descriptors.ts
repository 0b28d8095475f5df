// Reads the protocol's own descriptors: what a protocol file says, in the form that protoc gives it. A
// file is read when one of its messages is first used, so that starting the app costs nothing.
import { base64 } from '@scure/base';
import {
  decodeRecord,
  type EnumDescriptor,
  type FieldDescriptor,
  Kind,
  type MessageDescriptor,
} from './wireFormat';

// The part that we need of google/protobuf/descriptor.proto.

const describe = (...fields: FieldDescriptor[]): MessageDescriptor => ({ name: '', fields });
const field = (
  number: number,
  name: string,
  kind: Kind,
  more?: Partial<FieldDescriptor>,
): FieldDescriptor => ({ number, name, kind, isList: false, ...more });
const list = (number: number, name: string, message: MessageDescriptor) =>
  field(number, name, Kind.MESSAGE, { isList: true, message });

const EnumProto = describe(
  field(1, 'name', Kind.STRING),
  list(2, 'value', describe(field(1, 'name', Kind.STRING), field(2, 'number', Kind.INT32))),
);
const FieldProto = describe(
  field(1, 'name', Kind.STRING),
  field(3, 'number', Kind.INT32),
  field(4, 'label', Kind.INT32),
  field(5, 'type', Kind.INT32),
  field(6, 'type_name', Kind.STRING),
);
const WIRE_TYPE_OPTION = 60001;
const MessageProto: { name: string; fields: FieldDescriptor[] } = {
  name: '',
  fields: [
    field(1, 'name', Kind.STRING),
    list(2, 'field', FieldProto),
    list(4, 'enum_type', EnumProto),
    field(7, 'options', Kind.MESSAGE, {
      message: describe(field(WIRE_TYPE_OPTION, 'wire_type', Kind.UINT32)),
    }),
  ],
};
MessageProto.fields.push(list(3, 'nested_type', MessageProto));
const FileProto = describe(
  field(2, 'package', Kind.STRING),
  list(4, 'message_type', MessageProto),
  list(5, 'enum_type', EnumProto),
);

type EnumRecord = { name: string; value: EnumDescriptor['values'] };
type FieldRecord = { name: string; number: number; label: number; type: Kind; type_name?: string };
type MessageRecord = {
  name: string;
  field: FieldRecord[];
  nested_type: MessageRecord[];
  enum_type: EnumRecord[];
  options?: { wire_type?: number };
};
type FileRecord = { package: string; message_type: MessageRecord[]; enum_type: EnumRecord[] };

const REPEATED = 3;

type Types = {
  /** By the place in the file: "0" is the first message, "0.2" the third one within it. */
  messages: Map<string, MessageDescriptor>;
  enums: Map<string, EnumDescriptor>;
  byName: Map<string, MessageDescriptor | EnumDescriptor>;
};

export class FileDescriptor {
  private types: Types | undefined;

  constructor(
    private readonly encoded: string,
    private readonly imports: readonly FileDescriptor[],
  ) {}

  read(): Types {
    if (this.types) return this.types;
    const types: Types = { messages: new Map(), enums: new Map(), byName: new Map() };
    this.types = types;
    const file = decodeRecord(FileProto, base64.decode(this.encoded)) as FileRecord;
    this.addEnums(file.enum_type, `.${file.package}`, '');
    this.addMessages(file.message_type, `.${file.package}`, '');
    return types;
  }

  private addEnums(records: EnumRecord[], scope: string, place: string): void {
    records.forEach(({ name, value }, index) => {
      const descriptor = { name, values: value };
      this.types!.enums.set(`${place}${index}`, descriptor);
      this.types!.byName.set(`${scope}.${name}`, descriptor);
    });
  }

  private addMessages(records: MessageRecord[], scope: string, place: string): void {
    records.forEach((record, index) => {
      const fullName = `${scope}.${record.name}`;
      const own = `${place}${index}`;
      const descriptor: MessageDescriptor = {
        name: record.name,
        wireType: record.options?.wire_type,
        fields: record.field.map((each) => this.makeField(each)),
      };
      this.types!.messages.set(own, descriptor);
      this.types!.byName.set(fullName, descriptor);
      this.addEnums(record.enum_type, fullName, `${own}.`);
      this.addMessages(record.nested_type, fullName, `${own}.`);
    });
  }

  private makeField({ name, number, label, type, type_name }: FieldRecord): FieldDescriptor {
    const find = () => this.find(type_name ?? '');
    return {
      name,
      number,
      kind: type,
      isList: label === REPEATED,
      // Found when they are needed: a message may hold itself, or one that comes later.
      get message() {
        return type === Kind.MESSAGE ? (find() as MessageDescriptor) : undefined;
      },
      get enum() {
        return type === Kind.ENUM ? (find() as EnumDescriptor) : undefined;
      },
    };
  }

  private find(fullName: string): MessageDescriptor | EnumDescriptor | undefined {
    for (const file of [this, ...this.imports]) {
      const found = file.read().byName.get(fullName);
      if (found) return found;
    }
  }
}

export const fileDesc = (encoded: string, imports: readonly FileDescriptor[]) =>
  new FileDescriptor(encoded, imports);

/** A message by its place in the file. */
export const messageDesc =
  (file: FileDescriptor, ...place: number[]) =>
  (): MessageDescriptor =>
    file.read().messages.get(place.join('.'))!;

export const enumDesc =
  (file: FileDescriptor, ...place: number[]) =>
  (): EnumDescriptor =>
    file.read().enums.get(place.join('.'))!;
