/*
 * Reduces a property or field to its declared type, so that subclasses match and parse by Type
 * alone. A null text reaches them as an empty one, and each decides what empty means.
 */
using System.Reflection;

namespace Tilewind.DevTools.Csv;

/// <summary>A column type that goes by a member's declared type alone.</summary>
public abstract class CSVTypeBase : ICSVType
{
    public abstract string TypeName { get; }

    public string GetPropetyName(MemberInfo member) => member.Name;

    public bool IsMatch(MemberInfo member) => IsMatch(GetDeclaredType(member));

    public abstract string Serialize(object? value);

    public object? Deserialize(string? text, MemberInfo member) => Deserialize(text ?? "", GetDeclaredType(member));

    protected abstract bool IsMatch(Type type);

    protected abstract object? Deserialize(string text, Type type);

    /// <summary>
    /// A member that is neither a property nor a field fails the cast.
    /// </summary>
    private static Type GetDeclaredType(MemberInfo member) =>
        member is PropertyInfo property ? property.PropertyType : ((FieldInfo)member).FieldType;

    public sealed class CSVParseException(string text, Type type) : Exception($"Can't parse {text} to type: {type.Name}");
}
