using Tilewind.Meta.Tutorials.Base;

namespace Tilewind.Meta.Tutorials.MapSteps;

/// <summary>Unlike the other rows, the basket's names the level that was just won.</summary>
public sealed class BasketIntroSetup : BaseTutorialStepSetup
{
    protected override bool EnterCondition() =>
        IsOnMap && IsWon(LevelUid) && IsOnline && BasketIntro.IsPromotionActive(Context);

    protected override bool ExitCondition() => IsWon(NextLevelUid);
}
