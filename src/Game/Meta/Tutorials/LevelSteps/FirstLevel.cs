/*
 * Gives the hint of the base step its match, four tiles that start at the first cell of the swap
 * and run in direction E, and plays the bubble's sound when the speech appears.
 */
using Tilewind.App.Audio;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Matches;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Simulation.Matching;
using Tilewind.Meta.Narrative;

namespace Tilewind.Meta.Tutorials.LevelSteps;

/// <summary>Shows a new player the first move of level 1.</summary>
public sealed class FirstLevel : FirstMoveStep
{
    private const int HintedTiles = 4;

    protected override MatchSet CreateMatches() =>
        [new Match(Swap.FirstCoords, HintedTiles, CardinalDirections.E, TileKinds.None, MatchType.Normal)];

    protected override void OnIntroShown() => AudioProxy.PlaySound(NarrativeSounds.BubbleWithCharacter);
}
