/*
 * Offers its step on the map between the wins of level11 and level12.
 */
using Tilewind.Meta.Tutorials.Base;

namespace Tilewind.Meta.Tutorials.MapSteps;

public sealed class QuestsIntroSetup : BaseTutorialStepSetup
{
    protected override bool EnterCondition() => IsOnMap && IsWon("level11");

    protected override bool ExitCondition() => IsWon("level12");
}
