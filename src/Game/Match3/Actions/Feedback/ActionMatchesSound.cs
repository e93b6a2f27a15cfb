/*
 * Picks one sound from the place of the match in the cascade and, for the first match only, from
 * its length and shape. ChooseSound returns null when there is nothing to play.
 */
using System.Collections.Immutable;
using Tilewind.App.Audio;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Render.Playback;

namespace Tilewind.Match3.Actions.Feedback;

/// <summary>The sound of matched tiles: by the longest match at first, then rising with each cascade.</summary>
public sealed class ActionMatchesSound(int matchIndex, int longestMatchLength, bool longestMatchCorner) : Match3ActionBase
{
    private static readonly ImmutableArray<string> s_cascadeSoundIds =
        ["Cascade1", "Cascade2", "Cascade3", "Cascade4", "Cascade5", "Cascade6"];

    public override bool ShouldBlockOtherActions() => false;

    public override void InitialExecution(Grid grid, PlaySimulationActionProxy proxy)
    {
        if (ChooseSound() is { } soundId)
            AudioProxy.PlaySound(soundId);
    }

    private string? ChooseSound()
    {
        // The sounds start over after the sixth: index 1 gives Cascade1, 6 gives Cascade6 and 7
        // gives Cascade1 again.
        if (matchIndex > 0)
            return s_cascadeSoundIds[(matchIndex - 1) % s_cascadeSoundIds.Length];

        // A corner matters only at length 4; from 5 on the sound is the same.
        return longestMatchLength switch
        {
            < 3 => null,
            3 => "Match3",
            4 => longestMatchCorner ? "MatchCorner" : "Match4",
            _ => "Match5",
        };
    }
}
