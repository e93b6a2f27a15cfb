using System.Collections.Concurrent;
using System.Reflection;
using System.Runtime.CompilerServices;
using Engine.Scene;

namespace Engine.Templating;

/// <summary>How values of one type are copied with a template; worked out once.</summary>
/// <remarks>It uses plain reflection: emitting code for each type costs more at its first copy than all copies save.</remarks>
internal sealed class CopyPlan
{
    private const BindingFlags OwnFields =
        BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    private static readonly ConcurrentDictionary<Type, CopyPlan> s_byType = new();

    private readonly Type _type;
    private readonly Func<object, CopyMap, object>? _copyValue;

    private CopyPlan(Type type)
    {
        _type = type;
        Fields = FindFields(type);
        _copyValue = IsRecord(type) ? CopyRecord : CollectionCopier.For(type);
    }

    /// <summary>The authored fields, also the private ones of base types.</summary>
    public AuthoredField[] Fields { get; }

    public static CopyPlan Of(Type type) => s_byType.GetOrAdd(type, static found => new CopyPlan(found));

    /// <exception cref="MissingMethodException">The type has no constructor without arguments.</exception>
    public object Create() => Activator.CreateInstance(_type, nonPublic: true)!;

    public void CopyFields(object from, object to, CopyMap map)
    {
        foreach (AuthoredField field in Fields)
        {
            object? value = field.Info.GetValue(from);
            field.Info.SetValue(to, field.MayRefer ? map.Follow(value) : value);
        }
    }

    public object CopyValue(object value, CopyMap map) => _copyValue is null ? value : _copyValue(value, map);

    /// <summary>False where a field of this type can hold neither an engine object nor anything that holds one.</summary>
    internal static bool MayRefer(Type type)
    {
        type = Nullable.GetUnderlyingType(type) ?? type;
        if (type.IsPrimitive || type.IsEnum || type == typeof(string) || type.IsAssignableTo(typeof(Delegate)))
            return false;

        bool closed = type.IsValueType || type.IsSealed;
        return !closed || type.IsAssignableTo(typeof(EngineObject)) || Of(type)._copyValue is not null;
    }

    private static bool IsRecord(Type type) => type.IsDefined(typeof(AuthoredRecordAttribute)) || IsTuple(type);

    private static bool IsTuple(Type type) => type.IsValueType && type.IsAssignableTo(typeof(ITuple));

    private static AuthoredField[] FindFields(Type type)
    {
        if (IsTuple(type))
            return [.. type.GetFields().Select(static field => new AuthoredField(field))];

        var fields = new List<AuthoredField>();
        for (Type? place = type; place is not null && place != typeof(object); place = place.BaseType)
        {
            fields.AddRange(place.GetFields(OwnFields)
                .Where(IsAuthored)
                .Select(static field => new AuthoredField(field)));
        }

        return [.. fields];
    }

    private static bool IsAuthored(FieldInfo field)
    {
        if (field.IsDefined(typeof(AuthoredAttribute)))
            return true;

        // A property's backing field has the property's name in angle brackets.
        string[] parts = field.Name.Split('<', '>');
        PropertyInfo? property = parts.Length == 3 ? field.DeclaringType!.GetProperty(parts[1], OwnFields) : null;
        return property?.IsDefined(typeof(AuthoredAttribute)) == true;
    }

    private object CopyRecord(object value, CopyMap map)
    {
        object copy = _type.IsValueType ? RuntimeHelpers.GetUninitializedObject(_type) : Create();
        if (!_type.IsValueType)
            map.Add(value, copy);

        CopyFields(value, copy, map);
        return copy;
    }
}
