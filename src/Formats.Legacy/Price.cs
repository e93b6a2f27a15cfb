using Tilewind.Formats.Wire;

namespace Tilewind.Formats.Legacy;

/// <summary>A price as an amount per currency id.</summary>
[Message]
public partial class Price
{
    [Field(1)] public Dictionary<string, long>? Currencies { get; set; }
}
