using Tilewind.Meta.Tutorials.Base;

namespace Tilewind.Meta.Tutorials.MapSteps;

public sealed class GetUsernameSetup : BaseTutorialStepSetup
{
    protected override bool EnterCondition() => IsOnMap && IsWon(PreviousLevelUid) && IsOnline;

    protected override bool ExitCondition() => IsWon(LevelUid) || !IsOnline;
}
