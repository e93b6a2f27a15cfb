using Tilewind.Ui.Screens;

namespace Tilewind.Meta.Episodes.Screens;

public interface IEpisodeScreenViewPresenter : IScreensViewPresenter;
