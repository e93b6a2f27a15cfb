using Tilewind.Formats.Wire;

namespace Tilewind.Formats.Messages.Save;

/// <summary>The player's progress in one scene of an episode.</summary>
[Message]
public partial class PBEpisodeSceneProgress
{
    [Field(1)] public string? SceneId { get; set; }

    /// <summary>Task uids in the order in which they were done.</summary>
    [Field(2)] public List<string>? CompletedTasks { get; set; }
}
