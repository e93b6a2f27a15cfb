using Tilewind.Ui.Screens;

namespace Tilewind.Tests.Ui.Views;

internal sealed class TestScreen<TKind> : BaseScreensController<IScreensViewPresenter>
{
    /// <summary>True while the screen thinks that it makes way for another.</summary>
    public bool IsLeaving { get; private set; }

    protected override void OnTransitionStarted() => IsLeaving = true;

    protected override void OnTransitionCompleted() => IsLeaving = false;
}
