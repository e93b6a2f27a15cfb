using Tilewind.Ui.Screens;

namespace Tilewind.Meta.Episodes.Screens;

public sealed partial class EpisodeScreenViewPresenter : ScreensViewPresenter, IEpisodeScreenViewPresenter
{
    [Authored]
    internal UiButton _levelButton = null!;
}
