namespace Tilewind.Formats.Messages.Save;

/// <summary>Names the moment at which a member goes back to its default, together with all others of that moment.</summary>
[AttributeUsage(AttributeTargets.Property)]
public sealed class CleanableFieldAttribute(string cleanTime) : Attribute
{
    public string CleanTime => cleanTime;
}
