using Tilewind.Match3.Model;
using Tilewind.Match3.Render;

namespace Tilewind.Match3.Simulation.Actions;

/// <summary>The character cheers for a colour bomb with a bomb.</summary>
public sealed class ActionBoltBombCombineCharacterAnim : Match3ActionBase
{
    public override void InitialExecution(Grid grid, PlaySimulationActionProxy proxy) =>
        proxy.CharacterAnimator.PlayAnimation(Match3CharacterAnim.Celebration_04, loop: false);
}
