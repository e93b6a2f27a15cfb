/*
 * Starts on the map for an online player without a display name of their own, once the previous
 * level is won; going offline meets the exit condition too.
 */
using Tilewind.Meta.Tutorials.Base;
using Tilewind.Player;

namespace Tilewind.Meta.Tutorials.MapSteps;

public sealed class GetUsernameSetup : BaseTutorialStepSetup
{
    protected override bool EnterCondition() =>
        IsOnMap && IsWon(PreviousLevelUid) && IsOnline && !Context.Resolve<IAccountManager>().Profile.IsDisplayNameOverriden;

    protected override bool ExitCondition() => IsWon(LevelUid) || !IsOnline;
}
