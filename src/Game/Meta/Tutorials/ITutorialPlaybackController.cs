using System.Collections;
using System.Diagnostics.CodeAnalysis;

namespace Tilewind.Meta.Tutorials;

/// <summary>Plays tutorials and reports which parts of the game they hold back.</summary>
public interface ITutorialPlaybackController
{
    /// <summary>Raised with the new value of <see cref="IsTutorialShouldForceShowHUD"/>.</summary>
    event Action<bool>? ForceShowHudAssigned;

    /// <summary>True while a lesson points at the HUD, which then stays in sight.</summary>
    bool IsTutorialShouldForceShowHUD { get; }

    /// <summary>True while modals that can wait have to.</summary>
    bool IsTutorialShouldBlockNonImmediatePopupsDisplay { get; }

    /// <summary>The level that introduces each booster; null while nothing is known of lessons.</summary>
    IReadOnlyDictionary<string, string>? TutorialLevelUidByBooster { get; }

    /// <summary>Builds all steps and begins to play them. The root calls it once the application's context is complete.</summary>
    void StartTutorial();

    /// <summary>Whether a lesson of the level is still to be played.</summary>
    bool IsLevelBusyWithTutorial(string levelUid, int stage);

    /// <summary>Hands out the lesson that is due on a map, if there is one.</summary>
    bool TryToPlayFlowTutorial([NotNullWhen(true)] out IEnumerator? tutorial);
}
