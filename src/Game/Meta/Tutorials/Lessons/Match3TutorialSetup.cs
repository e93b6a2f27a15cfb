using Tilewind.Meta.Tutorials.Base;

namespace Tilewind.Meta.Tutorials.Lessons;

/// <summary>Starts a lesson in its level, and retires it once that level is won.</summary>
public sealed class Match3TutorialSetup : BaseTutorialStepSetup
{
    protected override bool EnterCondition() => IsInOwnLevel;
}
