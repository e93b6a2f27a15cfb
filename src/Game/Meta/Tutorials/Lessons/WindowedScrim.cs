using System.Numerics;
using Tilewind.Core.Components;

namespace Tilewind.Meta.Tutorials.Lessons;

/// <summary>Dims the screen and swallows touches, except in its windows.</summary>
/// <remarks>The area is cut along the edges of all windows, and every piece outside them gets a plain dark image.</remarks>
public sealed class WindowedScrim : QzvComponent
{
    /// <summary>Reaches past the edges of any screen.</summary>
    private const float Reach = 4000;

    /// <summary>The soft edge lies outside a window, so that it dims no tile inside.</summary>
    private const float SoftEdge = 14;

    [Authored]
    internal UiImage _piecePrefab = null!;

    [Authored]
    internal UiImage _maskRectPrefab = null!;

    [Authored]
    internal Transform _maskRoot = null!;

    private readonly List<Rect> _windows = [];

    public void AddWindow(Rect window)
    {
        _windows.Add(Rect.Between(window.Min - new Vector2(SoftEdge), window.Max + new Vector2(SoftEdge)));
        Rebuild();
    }

    public void RemoveAllWindows()
    {
        _windows.Clear();
        Rebuild();
    }

    private void Rebuild()
    {
        foreach (Transform piece in _maskRoot.Children.ToArray())
            piece.SceneObject.DestroyNow();

        _windows.ForEach(window => Place(_maskRectPrefab, window));
        float[] columns = FindCuts(static corner => corner.X);
        float[] rows = FindCuts(static corner => corner.Y);
        for (int column = 1; column < columns.Length; column++)
        {
            for (int row = 1; row < rows.Length; row++)
            {
                var piece = Rect.Between(new(columns[column - 1], rows[row - 1]), new(columns[column], rows[row]));
                if (!_windows.Exists(window => window.Contains(piece.Center)))
                    Place(_piecePrefab, piece);
            }
        }
    }

    private float[] FindCuts(Func<Vector2, float> axis) =>
        [.. _windows.SelectMany(window => new[] { axis(window.Min), axis(window.Max) }).Union([-Reach, Reach]).Order()];

    private void Place(UiImage template, Rect area)
    {
        UiRect rect = Templates.Copy(template, _maskRoot, active: true).Rect;
        (rect.AnchoredPosition, rect.SizeDelta) = (area.Center, area.Max - area.Min);
    }
}
