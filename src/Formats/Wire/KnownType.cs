namespace Tilewind.Formats.Wire;

/// <summary>A type of a <see cref="TypeModel"/>. A sub-type is found under the key of its root.</summary>
public sealed record KnownType(
    Type Type,
    Type Root,
    Action<ProtoWriter, object> Write,
    Func<ProtoReader, object?, object> Read);
