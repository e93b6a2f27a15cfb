/*
 * Has the character play the given animation once, without holding any cells or waiting for the
 * animation to end.
 */
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Render;
using Tilewind.Match3.Render.Playback;

namespace Tilewind.Match3.Actions.Feedback;

public sealed class ActionCharacterAnimationPlay(Match3CharacterAnim anim) : Match3ActionBase
{
    public override void InitialExecution(Grid grid, PlaySimulationActionProxy proxy) =>
        proxy.CharacterAnimator.PlayAnimation(anim, loop: false);
}
