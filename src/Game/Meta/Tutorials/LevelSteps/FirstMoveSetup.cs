using Tilewind.Meta.Tutorials.Base;

namespace Tilewind.Meta.Tutorials.LevelSteps;

/// <summary>Starts a <see cref="FirstMoveStep"/> in its level, unless that level is won.</summary>
public sealed class FirstMoveSetup : BaseTutorialStepSetup
{
    protected override bool EnterCondition() => IsInOwnLevel;
}
