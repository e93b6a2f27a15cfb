/*
 * Switches three groups of decorations so that one group at most is on for a given difficulty.
 */
using Tilewind.Core.Extensions;

namespace Tilewind.Meta.Hud.BottomBar;

/// <summary>The decorations of a level button for each difficulty.</summary>
[AuthoredRecord]
public sealed class DifficultyHolders
{
    private const int Hard = 1;
    private const int SuperHard = 2;

    [Authored]
    internal SceneObject[] _normalDifficultyHolders = [];

    [Authored]
    internal SceneObject[] _hardDifficultyHolders = [];

    [Authored]
    internal SceneObject[] _superHardDifficultyHolders = [];

    public void SetDifficultyHolders(int difficulty)
    {
        // Any value but 1 and 2 counts as normal, so 0 and an unexpected 3 both land here.
        _normalDifficultyHolders.Enable(difficulty is not (Hard or SuperHard));
        _hardDifficultyHolders.Enable(difficulty == Hard);
        _superHardDifficultyHolders.Enable(difficulty == SuperHard);
    }
}
