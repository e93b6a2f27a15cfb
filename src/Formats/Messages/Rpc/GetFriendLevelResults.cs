using Tilewind.Formats.Wire;

namespace Tilewind.Formats.Messages.Rpc;

[Message]
public partial class GetFriendLevelResults : CommandBase
{
    [Field(1)] public List<string>? LevelIds { get; set; }

    // Answer
    [Field(100)] public List<UserScorePair>? UserScorePairs { get; set; }
    [Field(101)] public List<PublicUserInfo>? PublicUserProfiles { get; set; }
}
