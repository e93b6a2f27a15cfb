using Tilewind.Formats.Wire;

namespace Tilewind.Formats.Messages.Save;

/// <summary>The player's history with each promotion, by promotion uid.</summary>
[Message]
public partial class PBPromotionData
{
    /// <summary>How often it was shown.</summary>
    [Field(3)] public Dictionary<string, int>? PromotionsDisplayCount { get; set; }

    /// <summary>The player's session in which it was shown last.</summary>
    [Field(4)] public Dictionary<string, int>? PromotionsLastShownSessionNumber { get; set; }

    /// <summary>When it began for the player, in Unix seconds.</summary>
    [Field(5)] public Dictionary<string, double>? PromotionsActivationTime { get; set; }

    /// <summary>Keys of the interactions that were used.</summary>
    [Field(8)] public List<string>? InteractedPromotions { get; set; }

    // Kept as stored; no feature reads these any more.
    [Field(1)] public string? ActivePromotionUid { get; set; }
    [Field(2)] public long ActivePromotionEndTime { get; set; }
    [Field(6)] public List<string>? RewardedPromotions { get; set; }
    [Field(7)] public Dictionary<string, int>? PromotionRewardingsNumber { get; set; }
}
