/*
 * Shows the award for the number of matches and has the character play one of two celebration
 * animations, picked at random, once. It all starts within InitialExecution; the action holds no
 * cells and does not block others, so play goes on under the praise.
 */
using System.Collections.Immutable;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Render;
using Tilewind.Match3.Render.Playback;

namespace Tilewind.Match3.Actions.Feedback;

/// <summary>Praises a move that made several matches.</summary>
public sealed class ActionAward(int matchesCount) : Match3ActionBase
{
    private static readonly ImmutableArray<Match3CharacterAnim> s_characterAnims =
        [Match3CharacterAnim.Celebration, Match3CharacterAnim.Celebration_02];

    public override bool ShouldBlockOtherActions() => false;

    public override void InitialExecution(Grid grid, PlaySimulationActionProxy proxy)
    {
        // The move that ends the level gets no praise.
        if (proxy.GameController.GameEnded)
            return;

        proxy.AwardRenderer.RenderAwardForCombo(matchesCount);
        Match3CharacterAnim animation = s_characterAnims[ShowRandom.Between(0, s_characterAnims.Length)];
        proxy.CharacterAnimator.PlayAnimation(animation, loop: false);
    }
}
