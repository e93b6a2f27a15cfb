/*
 * Starts the gift lesson on the map once the level before its own is won.
 */
using Tilewind.Meta.Tutorials.Base;

namespace Tilewind.Meta.Tutorials.MapSteps;

public sealed class ButlersGiftIntroSetup : BaseTutorialStepSetup
{
    protected override bool EnterCondition() => IsOnMap && IsWon(PreviousLevelUid);
}
