namespace Tilewind.Formats.Wire;

/// <summary>Lists what a <see cref="TypeModel"/> can write and read. The position in the list is the key of the type.</summary>
[AttributeUsage(AttributeTargets.Class, Inherited = false)]
public sealed class KnownTypesAttribute(params Type[] types) : Attribute
{
    public Type[] Types => types;
}
