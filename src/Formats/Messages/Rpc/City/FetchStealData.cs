using Tilewind.Formats.Wire;

namespace Tilewind.Formats.Messages.Rpc.City;

/// <summary>Whom the player can steal from.</summary>
[Message]
public partial class FetchStealData : CommandBase
{
    // Answer
    [Field(100)] public List<StealDto>? RevengeCandidates { get; set; }
    [Field(101)] public List<int>? RevengeCandidateTrophies { get; set; }
    [Field(102)] public string? LastAttackedUid { get; set; }
    [Field(103)] public List<string>? LockedFriends { get; set; }
    [Field(104)] public List<SocialUserInfo>? RandomTargets { get; set; }
}
