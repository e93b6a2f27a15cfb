/*
 * Offers the team lesson to an online player without a team; going offline or joining a team ends
 * the offer.
 */
using Tilewind.Meta.Tutorials.Base;
using Tilewind.Player;

namespace Tilewind.Meta.Tutorials.MapSteps;

public sealed class SocialHudButtonIntroSetup : BaseTutorialStepSetup
{
    private bool IsInTeam => Context.Resolve<IAccountManager>().IsInTeam;

    protected override bool EnterCondition() => IsOnMap && IsWon(PreviousLevelUid) && IsOnline && !IsInTeam;

    protected override bool ExitCondition() => IsWon(LevelUid) || !IsOnline || IsInTeam;
}
