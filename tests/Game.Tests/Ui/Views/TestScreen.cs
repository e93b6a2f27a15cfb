using Tilewind.Ui.Screens;

namespace Tilewind.Tests.Ui.Views;

internal sealed class TestScreen<TKind> : BaseScreensController<IScreensViewPresenter>;
