namespace Tilewind.Formats.Generators.Tables;

/// <summary>A number type of the schema language; it has the same name in C#.</summary>
internal sealed class Scalar(string type, string accessor, int size)
{
    private static readonly Scalar[] s_all =
    [
        new("int", "Int", 4),
        new("long", "Long", 8),
        new("float", "Float", 4),
        new("double", "Double", 8),
        new("bool", "Bool", 1),
    ];

    public string Type { get; } = type;

    /// <summary>The type's name as it appears in the names of the read and write methods.</summary>
    public string Accessor { get; } = accessor;

    public int Size { get; } = size;

    public static Scalar? Find(string type) => s_all.FirstOrDefault(scalar => scalar.Type == type);
}
