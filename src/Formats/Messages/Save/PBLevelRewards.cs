using Tilewind.Formats.Wire;

namespace Tilewind.Formats.Messages.Save;

/// <summary>The rewards of one level that wait to be granted.</summary>
[Message]
public partial class PBLevelRewards
{
    [Field(1)] public List<RewardResource>? Rewards { get; set; }
}
