using Tilewind.Formats.Wire;

namespace Tilewind.Formats.Messages.Save;

/// <summary>A level that is no longer at its location.</summary>
[Message]
public partial class RemovedLevelState
{
    [Field(1)] public string? Uid;
    [Field(2)] public int StagesRemoved;
}
