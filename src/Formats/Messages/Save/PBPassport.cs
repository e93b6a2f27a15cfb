using Tilewind.Formats.Wire;

namespace Tilewind.Formats.Messages.Save;

/// <summary>Stamps for quests. No feature uses it any more.</summary>
[Message]
public partial class PBPassport
{
    [Field(1)] public List<string>? QuestsCompleted { get; set; }
    [Field(2)] public List<PBObjectiveProgress>? ObjectivesInProgress { get; set; }
}
