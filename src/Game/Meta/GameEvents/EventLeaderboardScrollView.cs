using Tilewind.App.Contexts;
using Tilewind.Core.Components;
using Tilewind.Ui.OverlayDialogs;

namespace Tilewind.Meta.GameEvents;

/// <summary>The leaderboard of an event; empty while none is on.</summary>
public sealed class EventLeaderboardScrollView : QzvComponent
{
    private UiScrollView? _scrollView;

    public void Init(IContext context) => _scrollView = SceneObject.Get<UiScrollView>();

    public void Configure(bool scrollable, bool animate)
    {
        if (_scrollView.OrNull() is { } scrollView)
            scrollView.Enabled = scrollable;
    }

    public void Refresh(
        EventLeaderboardViewModel viewModel, Action? dataLoadedCallback, IOverlayDialogManager overlayDialogManager) =>
        dataLoadedCallback?.Invoke();

    public void Clear()
    {
        // There are no rows to take away.
    }
}
