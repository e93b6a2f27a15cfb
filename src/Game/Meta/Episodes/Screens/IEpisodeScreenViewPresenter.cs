using Tilewind.Ui.Screens;

namespace Tilewind.Meta.Episodes.Screens;

public partial interface IEpisodeScreenViewPresenter : IScreensViewPresenter;
