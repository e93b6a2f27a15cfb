/*
 * Starts the first-scene lesson on the map once the previous level is won, and retires it when the
 * scene has any progress.
 */
using Tilewind.Meta.Episodes;
using Tilewind.Meta.Tutorials.Base;

namespace Tilewind.Meta.Tutorials.MapSteps;

public sealed class MetagameIntroSetup : BaseTutorialStepSetup
{
    private bool HasBuilt => Context.Resolve<IEpisodeTaskManager>().GetProgressOf(MetagameIntro.FirstScene).Count > 0;

    protected override bool EnterCondition() => IsOnMap && IsWon(PreviousLevelUid) && !HasBuilt;

    protected override bool ExitCondition() =>
        IsWon(LevelUid) || HasBuilt || LocationManager.MainProgressionLocation.IsCompleted;
}
