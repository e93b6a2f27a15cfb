using System.Collections;
using System.Reflection;
using Tilewind.Formats.Messages.Database;

namespace Tilewind.Player.Database;

/// <summary>A property of a record type that the database stores under its name.</summary>
/// <remarks>
/// Public properties with a setter are stored, and so are lists without one. Enumerations are not: they only present a stored
/// integer.
/// </remarks>
internal sealed class StoredProperty
{
    private static readonly Dictionary<Type, OrderedDictionary<string, StoredProperty>> s_byType = [];

    private readonly PropertyInfo _property;

    private StoredProperty(PropertyInfo property)
    {
        _property = property;
        Type = Nullable.GetUnderlyingType(property.PropertyType) ?? property.PropertyType;
        Kind = property.IsDefined(typeof(SecretAttribute)) ? StoredValueKind.Secret : KindOf(Type);
    }

    /// <summary>The property's type, or its underlying type if it is a nullable value.</summary>
    public Type Type { get; }

    public StoredValueKind Kind { get; }

    public static OrderedDictionary<string, StoredProperty> AllOf(Type recordType)
    {
        lock (s_byType)
        {
            if (s_byType.TryGetValue(recordType, out OrderedDictionary<string, StoredProperty>? known))
                return known;

            OrderedDictionary<string, StoredProperty> properties = [];
            foreach (PropertyInfo property in recordType.GetProperties(BindingFlags.Public | BindingFlags.Instance))
            {
                if (!property.PropertyType.IsEnum && (property.CanWrite || KindOf(property.PropertyType) == StoredValueKind.List))
                    properties.Add(property.Name, new StoredProperty(property));
            }

            return s_byType[recordType] = properties;
        }
    }

    public static StoredValueKind KindOf(Type type) => Type.GetTypeCode(type) switch
    {
        TypeCode.String => StoredValueKind.Text,
        TypeCode.Byte or TypeCode.Int32 or TypeCode.Int64 => StoredValueKind.Integer,
        TypeCode.Double => StoredValueKind.Number,
        TypeCode.Boolean => StoredValueKind.Flag,
        TypeCode.Decimal => StoredValueKind.Decimal,
        _ => type.IsGenericType && type.IsAssignableTo(typeof(IEnumerable)) ? StoredValueKind.List : StoredValueKind.Record,
    };

    public object? Get(object record) => _property.GetValue(record);

    /// <summary>Sets the value. A list without a setter takes the items of the given one.</summary>
    public void Set(object record, object? value)
    {
        if (_property.CanWrite)
        {
            _property.SetValue(record, value);
            return;
        }

        var list = (IList)Get(record)!;
        if (ReferenceEquals(list, value))
            return;

        list.Clear();
        foreach (object? item in value as IList ?? Array.Empty<object>())
            list.Add(item);
    }
}
