/*
 * Turns a record into a tree of StoredValue nodes and serializes that tree to bytes, and does the
 * reverse on reading. Each node carries its kind, which selects the member that holds its value;
 * records and lists hold child nodes, so both directions are recursive. StoredProperty supplies
 * the names, kinds and accessors of a type's properties, and the cipher handles those marked as
 * secret. LocalDatabase stores the bytes as a record's content, decodes them on load and uses
 * CopyFields to roll back a failed update.
 */
using System.Collections;
using System.Globalization;
using Tilewind.Formats.Messages.Database;
using Tilewind.Formats.Wire;

namespace Tilewind.Player.Database;

/// <summary>Converts records to their stored form and back.</summary>
/// <remarks>
/// Fields are matched by name, which carries older files over: a field that the file lacks, or holds as another kind, keeps its
/// default, and one that the type no longer has is dropped.
/// </remarks>
internal sealed class RecordCodec(SecretCipher cipher)
{
    public byte[] Encode(object record) => Proto.Serialize(Encode(record, StoredValueKind.Record));

    public object Decode(Type type, byte[] content) => Decode(Parse(content), type)!;

    public static StoredValue Parse(byte[] content) => Proto.Deserialize<StoredValue>(content);

    /// <summary>Gives the target the source's values. Embedded records are shared, not copied.</summary>
    public static void CopyFields(object source, object target)
    {
        // The properties come from the source's type, so the target must be of that type too. A
        // list without a setter is refilled in place, so the target keeps its own list object.
        foreach (StoredProperty property in StoredProperty.AllOf(source.GetType()).Values)
            property.Set(target, property.Get(source));
    }

    /// <summary>
    /// Null gets a node without a value, whatever the property's kind. A flag is stored as 0 or 1,
    /// and a decimal as invariant text, which keeps it exact: 1.10 becomes "1.10" on a device of
    /// any culture.
    /// </summary>
    private StoredValue Encode(object? value, StoredValueKind kind) => value is null ? new StoredValue() : kind switch
    {
        StoredValueKind.Text => new() { Kind = kind, Text = (string)value },
        StoredValueKind.Integer or StoredValueKind.Flag =>
            new() { Kind = kind, Integer = Convert.ToInt64(value, CultureInfo.InvariantCulture) },
        StoredValueKind.Number => new() { Kind = kind, Number = (double)value },
        StoredValueKind.Decimal => new() { Kind = kind, Text = ((decimal)value).ToString(CultureInfo.InvariantCulture) },
        StoredValueKind.Secret => new() { Kind = kind, Cipher = cipher.Encrypt((string)value) },
        StoredValueKind.List => new() { Kind = kind, Items = EncodeItems((IEnumerable)value) },
        _ => new() { Kind = kind, Items = EncodeFields(value) },
    };

    private List<StoredValue> EncodeItems(IEnumerable items)
    {
        List<StoredValue> stored = [];
        // An item has no property to describe it, so its kind comes from its runtime type. Null
        // items get a node too, which keeps the positions of the rest.
        foreach (object? item in items)
            stored.Add(item is null ? new StoredValue() : Encode(item, StoredProperty.KindOf(item.GetType())));

        return stored;
    }

    private List<StoredValue> EncodeFields(object record)
    {
        List<StoredValue> fields = [];
        foreach ((string name, StoredProperty property) in StoredProperty.AllOf(record.GetType()))
        {
            StoredValue field = Encode(property.Get(record), property.Kind);
            // Decoding finds the property by this name, so renaming a property loses its value in
            // existing files.
            field.Name = name;
            fields.Add(field);
        }

        return fields;
    }

    /// <summary>
    /// The stored kind selects the branch, and the type only shapes integers, lists and records. It
    /// must not be a nullable type, which Convert.ChangeType rejects; StoredProperty.Type is
    /// unwrapped already. An integer too large for its type throws: 300 does not fit a byte.
    /// </summary>
    private object? Decode(StoredValue value, Type type) => value.Kind switch
    {
        StoredValueKind.Text => value.Text ?? "",
        StoredValueKind.Integer or StoredValueKind.Flag => Convert.ChangeType(value.Integer, type, CultureInfo.InvariantCulture),
        StoredValueKind.Number => value.Number,
        StoredValueKind.Decimal => decimal.Parse(value.Text!, CultureInfo.InvariantCulture),
        StoredValueKind.Secret => cipher.Decrypt(value.Cipher),
        StoredValueKind.List => DecodeItems(value.Items ?? [], type.GenericTypeArguments[0]),
        StoredValueKind.Record => DecodeFields(value.Items ?? [], type),
        _ => null,
    };

    private IList DecodeItems(List<StoredValue> items, Type itemType)
    {
        // The result is a List of the item type, so a list property with a setter must accept one.
        var list = (IList)Activator.CreateInstance(typeof(List<>).MakeGenericType(itemType))!;
        foreach (StoredValue item in items)
            list.Add(Decode(item, itemType));

        return list;
    }

    private object DecodeFields(List<StoredValue> fields, Type type)
    {
        // Each record type needs a constructor without parameters, public or not. What it sets
        // stays in place for fields that the file lacks.
        object record = Activator.CreateInstance(type, nonPublic: true)!;
        OrderedDictionary<string, StoredProperty> properties = StoredProperty.AllOf(type);
        foreach (StoredValue field in fields)
        {
            if (!properties.TryGetValue(field.Name ?? "", out StoredProperty? property))
                continue;

            // An absent value is set as null, which replaces a default from the constructor and
            // gives 0 for a plain int. A text stored for a property that is now an integer is
            // skipped instead.
            if (field.Kind == property.Kind || field.Kind == StoredValueKind.Absent)
                property.Set(record, Decode(field, property.Type));
        }

        return record;
    }
}
