namespace Tilewind.Meta.Tutorials;

/// <summary>There are no lessons yet, so nothing is held back for one.</summary>
public sealed class TutorialPlaybackController : ITutorialPlaybackController
{
    public bool IsTutorialShouldBlockNonImmediatePopupsDisplay => false;

    public IReadOnlyDictionary<string, string>? TutorialLevelUidByBooster => null;

    public bool IsLevelBusyWithTutorial(string levelUid, int stage) => false;
}
