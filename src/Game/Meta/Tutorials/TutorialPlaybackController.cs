using System.Collections;
using System.Diagnostics.CodeAnalysis;

namespace Tilewind.Meta.Tutorials;

/// <summary>There are no lessons yet, so nothing is held back for one.</summary>
public sealed class TutorialPlaybackController : ITutorialPlaybackController
{
    public event Action<bool>? ForceShowHudAssigned;

    public bool IsTutorialShouldForceShowHUD
    {
        get;
        set
        {
            field = value;
            ForceShowHudAssigned?.Invoke(value);
        }
    }

    public bool IsTutorialShouldBlockNonImmediatePopupsDisplay => false;

    public IReadOnlyDictionary<string, string>? TutorialLevelUidByBooster => null;

    public bool IsLevelBusyWithTutorial(string levelUid, int stage) => false;

    public bool TryToPlayFlowTutorial([NotNullWhen(true)] out IEnumerator? tutorial)
    {
        tutorial = null;
        return false;
    }
}
