using System.Reflection;
using System.Runtime.CompilerServices;
using System.Text.Json;
using System.Text.Json.Serialization.Metadata;

namespace Tilewind.Core.Serialization;

/// <summary>
/// A JSON contract for inspecting objects: it also writes private fields of value types and properties with a private getter.
/// </summary>
public sealed class IncludeNonPublicMembersContractResolver : DefaultJsonTypeInfoResolver
{
    private const BindingFlags NonPublicMembers = BindingFlags.Instance | BindingFlags.NonPublic;

    public override JsonTypeInfo GetTypeInfo(Type type, JsonSerializerOptions options)
    {
        JsonTypeInfo contract = base.GetTypeInfo(type, options);
        if (contract.Kind != JsonTypeInfoKind.Object)
            return contract;

        foreach (FieldInfo field in type.GetFields(NonPublicMembers).Where(IsWanted))
            AddMember(contract, field.Name, field.FieldType, field.GetValue, field.SetValue);

        foreach (PropertyInfo property in type.GetProperties(NonPublicMembers).Where(IsWanted))
            AddMember(contract, property.Name, property.PropertyType, property.GetValue, null);

        return contract;
    }

    // Backing fields would only repeat the values of their properties.
    private static bool IsWanted(FieldInfo field) =>
        !field.IsFamily && field.FieldType.IsValueType && !field.IsDefined(typeof(CompilerGeneratedAttribute));

    private static bool IsWanted(PropertyInfo property) =>
        property.GetIndexParameters().Length == 0 && property.GetMethod is { IsPrivate: true };

    private static void AddMember(
        JsonTypeInfo contract,
        string name,
        Type type,
        Func<object, object?> read,
        Action<object, object?>? write)
    {
        // The serialiser rejects two names that differ only in case.
        if (contract.Properties.Any(member => member.Name.Equals(name, StringComparison.OrdinalIgnoreCase)))
            return;

        JsonPropertyInfo member = contract.CreateJsonPropertyInfo(type, name);
        member.Get = read;
        member.Set = write;
        contract.Properties.Add(member);
    }
}
