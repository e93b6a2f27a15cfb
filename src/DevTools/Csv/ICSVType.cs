using System.Reflection;

namespace Tilewind.DevTools.Csv;

/// <summary>Converts the values of one kind of column to and from cell texts.</summary>
public interface ICSVType
{
    /// <summary>The column's cell in the first header row.</summary>
    string TypeName { get; }

    /// <summary>The column's cell in the second header row.</summary>
    string GetPropetyName(MemberInfo member);

    /// <param name="member">A property or a field.</param>
    bool IsMatch(MemberInfo member);

    string Serialize(object? value);

    /// <param name="member">The property or field that will take the value.</param>
    /// <exception cref="CSVTypeBase.CSVParseException">The text is no value of the member's type.</exception>
    object? Deserialize(string? text, MemberInfo member);
}
