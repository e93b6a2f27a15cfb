using Tilewind.Formats.Wire;

namespace Tilewind.Formats.Messages.Save;

/// <summary>A promotion that is active whatever its conditions say.</summary>
[Message]
public partial class PBPromotionActivationData
{
    /// <summary>Kept as stored; nothing reads it.</summary>
    [Field(1)] public long PromotionEndTime { get; set; }
}
