using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Render;
using Tilewind.Match3.Render.Playback;

namespace Tilewind.Match3.Actions.Boosters;

/// <summary>The character cheers for a colour bomb with any other booster.</summary>
public sealed class ActionBoltLinebreakerCombineCharacterAnim : Match3ActionBase
{
    public override void InitialExecution(Grid grid, PlaySimulationActionProxy proxy) =>
        proxy.CharacterAnimator.PlayAnimation(Match3CharacterAnim.Celebration_03, loop: false);
}
