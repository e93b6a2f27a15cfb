namespace Tilewind.Meta.Tutorials;

/// <summary>Plays tutorials and says what they hold back.</summary>
public interface ITutorialPlaybackController
{
    /// <summary>True while modals that can wait have to.</summary>
    bool IsTutorialShouldBlockNonImmediatePopupsDisplay { get; }

    /// <summary>The level that introduces each booster; null while nothing is known of lessons.</summary>
    IReadOnlyDictionary<string, string>? TutorialLevelUidByBooster { get; }

    /// <summary>Whether a lesson of the level is still to be played.</summary>
    bool IsLevelBusyWithTutorial(string levelUid, int stage);
}
