using Tilewind.Ui.Screens;

namespace Tilewind.Meta.Episodes.Screens;

/// <summary>The place that the player restores, between two levels.</summary>
public sealed partial class EpisodeScreenController : BaseScreensController<IEpisodeScreenViewPresenter>
{
    public override bool ShouldHideHud => false;
}
