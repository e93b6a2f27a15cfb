using Microsoft.CodeAnalysis;

namespace Tilewind.Formats.Generators.Messages;

/// <summary>Finds the run-time types that write and read a C# type. Null for a type that has no protobuf form.</summary>
internal static class WireTypes
{
    /// <summary>Returns the member type that reads and writes a message's field, or null if the type is not supported.</summary>
    public static string? FindMember(ITypeSymbol type, bool isPairs) => FindMember(type, isPairs, "One");

    /// <summary>Returns the member type for the key or value of an entry that always carries both.</summary>
    public static string? FindPairPart(ITypeSymbol type) => FindMember(type, isPairs: true, "Always");

    /// <summary>Returns the codec for a single value, or null if there is none.</summary>
    public static string? FindCodec(ITypeSymbol type)
    {
        switch (type.SpecialType)
        {
            case SpecialType.System_Int32:
            case SpecialType.System_Int64:
            case SpecialType.System_UInt64:
            case SpecialType.System_UInt16:
            case SpecialType.System_Char:
            case SpecialType.System_Boolean:
            case SpecialType.System_Single:
            case SpecialType.System_Double:
            case SpecialType.System_String:
                return type.Name + "Codec";
        }

        if (type is IArrayTypeSymbol { ElementType.SpecialType: SpecialType.System_Byte })
            return "BytesCodec";

        if (type is INamedTypeSymbol { EnumUnderlyingType.SpecialType: SpecialType.System_Int32 })
            return $"EnumCodec<{type.FullName()}>";

        return type.IsMessage() ? $"MessageCodec<{type.FullName()}>" : null;
    }

    private static string? FindMember(ITypeSymbol type, bool isPairs, string single)
    {
        if (type.FindDictionary() is { } dictionary)
            return FindDictionaryMember(type, dictionary, isPairs);

        if (FindCodec(type) is { } codec)
            return $"{single}<{type.FullName()}, {codec}>";

        return type switch
        {
            INamedTypeSymbol { Name: "List" } list => FindListMember("ListOf", list.TypeArguments[0]),
            IArrayTypeSymbol array => FindListMember("ArrayOf", array.ElementType),
            _ => null,
        };
    }

    private static string? FindListMember(string list, ITypeSymbol element) =>
        FindCodec(element) is { } codec ? $"{list}<{element.FullName()}, {codec}>" : null;

    private static string? FindDictionaryMember(ITypeSymbol type, INamedTypeSymbol dictionary, bool isPairs)
    {
        ITypeSymbol key = dictionary.TypeArguments[0];
        ITypeSymbol value = dictionary.TypeArguments[1];
        string? keyCodec = FindCodec(key);
        string? valueForm = isPairs ? FindPairPart(value) : FindCodec(value);

        if (keyCodec == null || valueForm == null)
            return null;

        string form = isPairs ? "PairsOf" : "MapOf";
        return $"{form}<{type.FullName()}, {key.FullName()}, {value.FullName()}, {keyCodec}, {valueForm}>";
    }
}
