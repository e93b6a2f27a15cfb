using Tilewind.Core.Pools;

namespace Tilewind.Ui.OverlayDialogs;

/// <summary>A dialog on the screen, the pool that it returns to, and what its configuration asked for.</summary>
internal sealed record ShownOverlayDialog(IOverlayDialogController Controller, GoPool Pool)
{
    public bool CatchesTaps { get; init; }

    public IReadOnlyList<UiButton> LiveButtons { get; init; } = [];

    public bool IsOverBoard { get; init; }
}
