using System.Reflection;

namespace Engine.Templating;

/// <summary>A field that templates set.</summary>
internal sealed class AuthoredField(FieldInfo info)
{
    private bool? _optional;
    private bool? _mayRefer;

    public FieldInfo Info { get; } = info;

    /// <summary>The name of the child that fills the field when nobody set it: "_goButton" gives "GoButton".</summary>
    public string ChildName { get; } = ChildNameOf(info.Name);

    /// <summary>True when the code that reads the field expects that it may be empty.</summary>
    public bool IsOptional => _optional ??= new NullabilityInfoContext().Create(Info).ReadState != NullabilityState.NotNull;

    /// <summary>Whether the field can refer to a part of the template, which a copy must replace with its own.</summary>
    public bool MayRefer => _mayRefer ??= CopyPlan.MayRefer(Info.FieldType);

    private static string ChildNameOf(string field)
    {
        // A property's backing field has the property's name in angle brackets.
        string name = field.TrimStart('_', '<').Split('>')[0];
        return char.ToUpperInvariant(name[0]) + name[1..];
    }
}
