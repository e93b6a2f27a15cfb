/*
 * Follows the dark spells of the board from frame to frame and judges each one when it is over.
 * _wasLit becomes true once any active glass lies under the floors overlay, and keeps that until
 * the spell ends.
 */
using Engine.Ui;
using Tilewind.DevTools.Boards;
using Tilewind.Match3.Render.Containers;

namespace Tilewind.Benchmarks.Match3.Looks;

/// <summary>Whatever dims the board lights something too.</summary>
internal sealed class DimLook(BoardStage board) : IFrameLook
{
    private readonly RendererContainers _containers = board.Get<RendererContainers>();
    private UiImage[] _glass = [];
    private bool _wasDim;
    private bool _wasLit;

    public void Look(List<string> found)
    {
        // Found once and kept, because glass that is moved to the floors overlay is no longer a
        // child of this one. While none is found, the next frame looks again.
        if (_glass.Length == 0)
            _glass = [.. FindGlass(_containers.TilesOverlay!)];

        bool isDim = Array.Exists(_glass, static glass => glass.SceneObject.ActiveSelf);
        if (!isDim && _wasDim && !_wasLit)
            found.Add("the board was dark and nothing was lit");

        // The glass of a cell that is lit lies under its tile.
        _wasLit = isDim && (_wasLit || Array.Exists(_glass, IsUnderTile));
        _wasDim = isDim;
    }

    private static IEnumerable<UiImage> FindGlass(UiRect overlay) =>
        overlay.Children.Select(static child => child.SceneObject.Get<UiImage>()).OfType<UiImage>();

    private bool IsUnderTile(UiImage glass) =>
        glass.SceneObject.ActiveSelf && glass.Transform.Parent == _containers.FloorsOverlay;
}
