using System.Collections.Concurrent;
using System.Reflection;
using System.Reflection.Emit;
using System.Runtime.CompilerServices;
using Engine.Scene;

namespace Engine.Templating;

/// <summary>How values of one type are copied with a template; worked out once and compiled.</summary>
internal sealed class CopyPlan
{
    private const BindingFlags OwnFields =
        BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    private static readonly ConcurrentDictionary<Type, CopyPlan> s_byType = new();
    private static readonly MethodInfo s_follow = typeof(CopyMap).GetMethod(nameof(CopyMap.Follow))!;

    private readonly Type _type;
    private readonly Func<object, CopyMap, object>? _copyValue;
    private Action<object, object, CopyMap>? _copyFields;
    private Func<object>? _create;

    private CopyPlan(Type type)
    {
        _type = type;
        Fields = FindFields(type);
        _copyValue = IsRecord(type) ? CopyRecord : CollectionCopier.For(type);
    }

    /// <summary>The authored fields, also the private ones of base types.</summary>
    public AuthoredField[] Fields { get; }

    public static CopyPlan Of(Type type) => s_byType.GetOrAdd(type, static found => new CopyPlan(found));

    public object Create() => (_create ??= CompileCreate())();

    public void CopyFields(object from, object to, CopyMap map)
    {
        if (Fields.Length > 0)
            (_copyFields ??= CompileCopyFields())(from, to, map);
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

        // The hidden field of a property bears the property's name in angle brackets.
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

    /// <summary>Begins a dynamic method, which may use private members as reflection may, but runs at full speed.</summary>
    private DynamicMethod Begin(string what, Type? result, Type[] arguments) =>
        new(what + _type.Name, result, arguments, typeof(CopyPlan).Module, skipVisibility: true);

    private Func<object> CompileCreate()
    {
        ConstructorInfo constructor =
            _type.GetConstructor(OwnFields, Type.EmptyTypes)
            ?? throw new InvalidOperationException($"{_type} is copied, so it needs a constructor without arguments");
        DynamicMethod method = Begin("Create", typeof(object), Type.EmptyTypes);
        ILGenerator code = method.GetILGenerator();
        code.Emit(OpCodes.Newobj, constructor);
        code.Emit(OpCodes.Ret);
        return method.CreateDelegate<Func<object>>();
    }

    private Action<object, object, CopyMap> CompileCopyFields()
    {
        DynamicMethod method = Begin("Copy", null, [typeof(object), typeof(object), typeof(CopyMap)]);
        ILGenerator code = method.GetILGenerator();
        OpCode open = _type.IsValueType ? OpCodes.Unbox : OpCodes.Castclass;
        foreach (AuthoredField authored in Fields)
        {
            FieldInfo field = authored.Info;
            code.Emit(OpCodes.Ldarg_1);
            code.Emit(open, _type);
            bool follow = MayRefer(field.FieldType);
            if (follow)
                code.Emit(OpCodes.Ldarg_2);

            code.Emit(OpCodes.Ldarg_0);
            code.Emit(open, _type);
            code.Emit(OpCodes.Ldfld, field);
            if (follow)
            {
                if (field.FieldType.IsValueType)
                    code.Emit(OpCodes.Box, field.FieldType);

                code.Emit(OpCodes.Call, s_follow);
                code.Emit(OpCodes.Unbox_Any, field.FieldType);
            }

            code.Emit(OpCodes.Stfld, field);
        }

        code.Emit(OpCodes.Ret);
        return method.CreateDelegate<Action<object, object, CopyMap>>();
    }
}
